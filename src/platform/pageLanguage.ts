/** For the browser, which hyphenates, reads aloud and picks Chinese glyphs by the language of the page. */
export function setPageLanguage(_language: string) {}
