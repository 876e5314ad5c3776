import { type HttpRequest, type HttpService, Status, serveHttp } from '../../serveHttp';
import type { World } from '../World';
import { UNSAVED } from './forPlayer';
import type { Pages } from './pages';

const UPLOAD = /^(image\/|multipart\/|application\/octet-stream)/;

/** In bytes: far more than anybody types in. */
const LONGEST_FORM = 16 * 1024;
/** More than any form has. */
const MOST_FIELDS = 100;

const [PLUS, SPACE] = Buffer.from('+ ');

function fieldsOf({ body, query, type }: HttpRequest): URLSearchParams {
  if (!body.length || UPLOAD.test(type)) return query;
  // Left to Node.js, a photo's worth of these takes half a second.
  const text = body.map(byte => (byte === PLUS ? SPACE : byte)).toString();
  return new URLSearchParams(text.split('&', MOST_FIELDS).join('&'));
}

export const webAnswers =
  (features: readonly Pages[], world: World): HttpService =>
  request => {
    const pages = features.flatMap(feature => feature[`${request.method} ${request.path}`] ?? []);
    if (!pages.length) return;
    if (request.body.length > LONGEST_FORM && !pages.some(page => page.takesPhoto)) return Status.tooLarge;
    const fields = fieldsOf(request);
    return world.payments.answer(() => {
      for (const page of pages) {
        const answer = page(fields, world, request);
        if (answer !== undefined) return answer;
      }
    }, UNSAVED);
  };

/** Starts the web services beside the gateways. */
export const startWeb = (features: readonly Pages[], world: World, port?: number) =>
  serveHttp(webAnswers(features, world), port, error => world.failed(error));
