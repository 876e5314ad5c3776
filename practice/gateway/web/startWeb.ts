import { type HttpRequest, type HttpService, serveHttp } from '../../serveHttp';
import type { World } from '../World';
import { UNSAVED } from './forPlayer';
import type { Pages } from './pages';

const UPLOAD = /^(image\/|multipart\/|application\/octet-stream)/;

/** More than any form has. A body of a million would keep everybody waiting while it is read. */
const MOST_FIELDS = 100;

function fieldsOf({ body, query, type }: HttpRequest): URLSearchParams {
  if (!body.length || UPLOAD.test(type)) return query;
  return new URLSearchParams(body.toString().split('&', MOST_FIELDS).join('&'));
}

export const webAnswers =
  (features: readonly Pages[], world: World): HttpService =>
  request => {
    const address = `${request.method} ${request.path}`;
    return world.payments.answer(() => {
      for (const pages of features) {
        const answer = pages[address]?.(fieldsOf(request), world, request);
        if (answer !== undefined) return answer;
      }
    }, UNSAVED);
  };

/** Starts the web services beside the gateways. */
export const startWeb = (features: readonly Pages[], world: World, port?: number) =>
  serveHttp(webAnswers(features, world), port);
