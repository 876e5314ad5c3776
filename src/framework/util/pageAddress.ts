import { Platform } from '../config/platform';
import { pcFrame } from '../pcFrame';

const pageQuery = (): string => globalThis.location?.search ?? '';

/** The parameters of an address, not decoded; without one those of the page. */
export function getPargamsFromUrl(url = pageQuery()): Record<string, string> {
  const query = url.split('?')[1];
  return query ? Object.fromEntries(query.split('&').map(pair => pair.split('=').slice(0, 2))) : {};
}

/** The login code that WeChat puts into the page's address. */
export const getWXCodeFromUrl = (search = pageQuery()): string | null =>
  /(?:^|[?&])code=([^&]*)/.exec(search)?.[1] ?? null;

/** Shows the page's path with another ending, without loading anything. */
export function changeUrl(suffix = ''): void {
  if (pcFrame.PLATFORM === Platform.WEB) history.replaceState(history.state, '', location.pathname + suffix);
}
