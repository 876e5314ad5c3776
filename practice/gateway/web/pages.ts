import type { HttpAnswer, HttpRequest } from '../../serveHttp';
import type { World } from '../World';

/**
 * What stands at an address. It gets the fields of the address, or those of a form that was sent.
 * Where features share an address, each answers nothing to what is not its own.
 */
export interface Page {
  (query: URLSearchParams, world: World, request: HttpRequest): HttpAnswer | Promise<HttpAnswer>;
  /** It takes more than anybody types in. */
  takesPhoto?: boolean;
}

export const withPhoto = (page: Page): Page => Object.assign(page, { takesPhoto: true });

/** By method and path: "GET /api/1". */
export type Pages = Readonly<Record<string, Page>>;
