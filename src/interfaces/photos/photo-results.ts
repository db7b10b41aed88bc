/** What the drawing dialog saves. */
export interface DrawingResult {
  /** A JPEG data URL; the photo exactly as it was given when nothing was changed. */
  readonly drawing: string;
  readonly isDrawing: true;
}

export interface CropResult {
  /** A JPEG data URL of at most 1600 pixels a side; empty unless `cropped`. */
  readonly croppedImage: string;
  readonly cropped: boolean;
}

export interface CompareResult {
  readonly manualPhoto: string;
  readonly evidence: string;
  /** Whether the user wants the photo sent. */
  readonly action: 'approved' | 'disapproved';
}
