/** The photo library of the installed app. */
export const photoAlbum = {
  /** Saves the picture at a web address into the album of that name, which is made where it is not there yet. */
  async save(url: string, name: string): Promise<void> {
    const { Media } = await import('@capacitor-community/media');
    const find = async () => (await Media.getAlbums()).albums.find((album) => album.name === name);
    let album = await find();
    if (!album) {
      await Media.createAlbum({ name });
      album = await find();
    }
    await Media.savePhoto({ path: url, albumIdentifier: album?.identifier });
  },
};
