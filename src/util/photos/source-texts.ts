/** The words of the sheet that asks where a photo is to come from. */
export type SourceTexts = Readonly<Record<'camera' | 'gallery' | 'cancel', string>>;

export const SOURCE_TEXTS: SourceTexts = {
  camera: 'common.take_photo',
  gallery: 'common.select_from_gallery',
  cancel: 'common.cancel',
};

/** For the screens that are in Portuguese whatever the user's language. */
export const FIXED_SOURCE_TEXTS: SourceTexts = {
  camera: 'Tirar foto',
  gallery: 'Subir da galeria',
  cancel: 'Cancelar',
};
