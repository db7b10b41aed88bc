/** How a text looks. Nothing here takes an element out of its place. */
const PROPERTIES = [
  /^(color|background|background-color)$/,
  /^(font|font-(family|size|style|weight)|line-height|letter-spacing|white-space|list-style-type)$/,
  /^(text-(align|decoration|indent|transform)|text-decoration-(line|style|color)|vertical-align)$/,
  /^(width|height|max-width)$/,
  /^(margin|padding)(-(top|right|bottom|left))?$/,
  /^border(-(top|right|bottom|left))?(-(width|style|color))?$|^border-collapse$/,
  // No browser knows it. It tells the lines of a list that comes from Word.
  /^mso-list$/,
];

const COLOUR = /\b(rgb|hsl)a?\([^()]*\)/gi;
/** Words, numbers and names in quotes: no function, so no address and none of the theme's variables. */
const PLAIN = /^[\p{L}\d\s#%.,/'"!-]*$/u;

/** What is left of a `style` attribute that came with a text. Only a picture has a height of its own. */
export function cleanStyle(style: string, isPicture: boolean): string {
  return style
    .split(';')
    .filter((declaration) => isAllowed(declaration, isPicture))
    .join(';')
    .trim();
}

function isAllowed(declaration: string, isPicture: boolean): boolean {
  const [, name, value] = /^\s*([a-z-]+)\s*:([^:]+)$/.exec(declaration.toLowerCase()) ?? [];
  if (!name || (name === 'height' && !isPicture)) return false;
  return PROPERTIES.some((property) => property.test(name)) && PLAIN.test(value.replace(COLOUR, ''));
}
