/** Percent-encoding as UTF-8. Half of a surrogate pair, which has no such form, becomes U+FFFD. */
export const urlEncode = (text: unknown): string =>
  encodeURIComponent(String(text).replace(/\p{Surrogate}/gu, '\ufffd'));

/** The form text of a record: a=1&b=x%20y. */
export const formText = (params: object): string =>
  Object.entries(params)
    .map(([name, value]) => `${name}=${urlEncode(value)}`)
    .join('&');

/** An address as the logs may show it: its query can hold a session or a signature. */
export const withoutQuery = (url: string): string => url.replace(/\?.*$/s, '?…');
