import { HelpersService } from './helpers.service';

const helpers = new HelpersService();

it.each([
  ['Relatorio.Final.PDF', 'pdf', 'application/pdf', 'pdf'],
  ['clip.MOV', 'mov', 'video/quicktime', 'default'],
  ['a.pptx', 'pptx', expect.stringContaining('presentation'), 'ppt'],
  ['fotos.zip', 'zip', null, 'default'],
  ['photo.JPG?v=2', 'jpg?v=2', null, 'default'],
  ['README', 'readme', null, 'default'],
])('knows the type of %s', (file, extension, mediaType, icon) => {
  expect(helpers.getExtension(file)).toBe(extension);
  expect(helpers.getMIMEtype(file)).toEqual(mediaType);
  expect(helpers.getIcon(file)).toBe(`assets/imgs/extensions/${icon}.svg`);
});

it.each(['', 'photo.'])('finds no extension in "%s"', (file) => {
  expect(() => helpers.getIcon(file)).toThrow();
});

it.each([
  [0, '0 bytes'],
  [1023, '1023 bytes'],
  [1024, '1.0 KB'],
  [1280, '1.3 KB'],
  [10 * 1024 - 1, '10.0 KB'],
  [10 * 1024, '10 KB'],
  [10.5 * 1024, '11 KB'],
  ['5242880 bytes', '5.0 MB'],
  ['many', '0 bytes'],
  [-2048, '-2048 bytes'],
])('writes %j bytes as %s', (bytes, shown) => {
  expect(helpers.formatBytes(bytes)).toBe(shown);
});

it.each([
  ['data:image/svg+xml;charset=utf-8,<svg>', 'image/svg+xml'],
  ['https://pelomar.example/a.png', null],
  [undefined, null],
])('reads the media type of %s', (encoded, mediaType) => {
  expect(helpers.getBase64MIMEtype(encoded)).toBe(mediaType);
});

it('names the months in the language asked for, else in Portuguese', () => {
  expect(helpers.getMonthNames('en')[0]).toBe('january');
  expect(helpers.getMonthNames('fr')).toEqual(helpers.getMonthNames());
  expect(helpers.getMonthNames()[2]).toBe('março');
});
