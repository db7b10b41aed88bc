/** All that HTML knows. Custom elements and what office programs write ("o:p") have a hyphen or a colon in the name. */
const ELEMENT = [
  'a|abbr|acronym|address|applet|area|article|aside|audio|b|base|basefont|bdi|bdo|bgsound|big|blink|blockquote',
  'body|br|button|canvas|caption|center|cite|code|col|colgroup|data|datalist|dd|del|details|dfn|dialog|dir|div',
  'dl|dt|em|embed|fieldset|figcaption|figure|font|footer|form|frame|frameset|h[1-6]|head|header|hgroup|hr|html',
  'i|iframe|image|img|input|ins|isindex|kbd|keygen|label|legend|li|link|listing|main|map|mark|marquee|math|menu',
  'menuitem|meta|meter|nav|nobr|noembed|noframes|noscript|object|ol|optgroup|option|output|p|param|picture',
  'plaintext|pre|progress|q|rb|rp|rt|rtc|ruby|s|samp|script|search|section|select|slot|small|source|spacer|span',
  'strike|strong|style|sub|summary|sup|svg|table|tbody|td|template|textarea|tfoot|th|thead|time|title|tr|track',
  'tt|u|ul|var|video|wbr|xmp|[a-z]\\w*[:-][\\w:-]+',
].join('|');

/** A tag, which may be cut short at the end, the beginning of a comment or declaration, or else a mere sign. */
const SIGN = new RegExp(`<(?:(/?)(${ELEMENT})([\\s/][^<>]*)?(?:>|$)|!--|!\\[|!doctype|\\?xml)?`, 'gi');

/** What an editor wrote: its signs are escaped already, and a server may have cut it short for a list. */
const FORMATTED = /^<(p|h[1-6]|[uo]l|div|table|blockquote|pre)\b[^<>]*>/;

const NEEDS_NO_END = /^(br|hr|img|image|input|wbr|li|d[td]|t[rdh]|thead|tbody|tfoot|caption|col|colgroup)$/i;

/**
 * Markup in which each "<" that begins no element stands for itself. Many texts are typed into plain fields:
 * "<R$ 50", "<3", "<RJ>". A size "<P>" looks like a paragraph, but nothing ends it.
 */
export function escapeTypedSigns(markup: string): string {
  if (FORMATTED.test(markup)) return markup;
  const ended = new Set(Array.from(markup.matchAll(/<\/([\w:-]+)/g), ([, name]) => name.toLowerCase()));
  return markup.replace(SIGN, (found, slash?: string, name?: string, attributes = '') => {
    const isElement = name
      ? slash || /=|\/$/.test(attributes) || NEEDS_NO_END.test(name) || ended.has(name.toLowerCase())
      : found !== '<';
    return isElement ? found : found.replace('<', '&lt;');
  });
}
