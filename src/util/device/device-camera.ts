/** The camera and the photo library of the installed app. Pictures are given by addresses of their own. */
export const deviceCamera = {
  async take(quality: number): Promise<string> {
    const { Camera, CameraDirection, EncodingType } = await import('@capacitor/camera');
    const { webPath } = await Camera.takePhoto({
      quality,
      correctOrientation: true,
      encodingType: EncodingType.JPEG,
      cameraDirection: CameraDirection.Rear,
      editable: 'no',
    });
    return webPath!;
  },

  async choose(quality: number, limit: number): Promise<string[]> {
    const { Camera, MediaTypeSelection } = await import('@capacitor/camera');
    const { results } = await Camera.chooseFromGallery({
      quality,
      limit,
      allowMultipleSelection: limit > 1,
      correctOrientation: true,
      mediaType: MediaTypeSelection.Photo,
      editable: 'no',
    });
    return results.flatMap(({ webPath }) => webPath ?? []).slice(0, limit);
  },
};
