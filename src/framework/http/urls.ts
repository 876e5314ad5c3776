/** Percent-encoding as UTF-8. Half of a surrogate pair, which has no such form, becomes U+FFFD. */
export const urlEncode = (text: unknown): string =>
  encodeURIComponent(String(text).replace(/\p{Surrogate}/gu, '\ufffd'));

/** The form text of a record: a=1&b=x%20y. */
export const formText = (params: object): string =>
  Object.entries(params)
    .map(([name, value]) => `${name}=${urlEncode(value)}`)
    .join('&');

/** An address, or a text with addresses, as the logs may show it: a query can hold a session or a signature. */
export const withoutQuery = (text: string): string => text.replace(/\?[^\s"]*/g, '?…');
