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

/** What an editor or the server wrote. A list may get no more than its beginning, cut even within a tag. */
const FORMATTED = /^<(p|h[1-6]|[uo]l|div|table|blockquote|pre)\b[^<>]*>/;
const CUT_TAG = /<[^<>]*$/;

const NEEDS_NO_END = /^(br|hr|img|image|input|wbr|li|d[td]|t[rdh]|thead|tbody|tfoot|caption|col|colgroup)$/i;

/**
 * Markup in which each "<" that begins no element stands for itself. Many texts are typed into plain fields:
 * "<R$ 50", "<3", "<RJ>". A size "<P>" looks like a paragraph, but nothing ends it.
 */
export function escapeTypedSigns(markup: string): string {
  const isFormatted = FORMATTED.test(markup);
  const text = isFormatted ? markup.replace(CUT_TAG, '') : markup;
  const ended = new Set(Array.from(text.matchAll(/<\/([\w:-]+)/g), ([, name]) => name.toLowerCase()));
  const isWhole = (name: string) => isFormatted || NEEDS_NO_END.test(name) || ended.has(name.toLowerCase());
  return text.replace(SIGN, (found, slash?: string, name?: string, attributes = '') => {
    const isMarkup = name ? slash || /=|\/$/.test(attributes) || isWhole(name) : found !== '<';
    return isMarkup ? found : found.replace('<', '&lt;');
  });
}
