/** No side of a photo that is sent is longer, in pixels. */
const LONGEST_SIDE = 1600;

/** Loads a picture from any address; rejects when the data does not decode as one. */
export async function loadPicture(address: string): Promise<HTMLImageElement> {
  const picture = new Image();
  // Without this a canvas refuses to give back what a picture of the file storage left on it.
  picture.crossOrigin = 'anonymous';
  picture.src = address;
  await picture.decode();
  return picture;
}

/** The picture as a JPEG data URL, in its own size unless another is given, on white where it is transparent. */
export function encodeAsJpeg(
  picture: HTMLImageElement,
  { width, height }: Size = { width: picture.naturalWidth, height: picture.naturalHeight },
  quality?: number,
): string {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const surface = canvas.getContext('2d')!;
  surface.fillStyle = '#ffffff';
  surface.fillRect(0, 0, width, height);
  surface.imageSmoothingQuality = 'high';
  surface.drawImage(picture, 0, 0, width, height);
  return canvas.toDataURL('image/jpeg', quality);
}

/** The picture's size, shrunk in proportion where a side is longer than `LONGEST_SIDE`. */
export function reducedSize({ naturalWidth: width, naturalHeight: height }: HTMLImageElement): Size {
  const factor = Math.min(1, LONGEST_SIDE / Math.max(width, height));
  return { width: Math.trunc(width * factor), height: Math.trunc(height * factor) };
}

export interface Size {
  readonly width: number;
  readonly height: number;
}
