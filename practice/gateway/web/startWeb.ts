import { type HttpRequest, type HttpService, serveHttp } from '../../serveHttp';
import type { World } from '../World';
import type { Pages } from './pages';

const UPLOAD = /^(image\/|multipart\/|application\/octet-stream)/;

const fieldsOf = ({ body, query, type }: HttpRequest): URLSearchParams =>
  body.length && !UPLOAD.test(type) ? new URLSearchParams(body.toString()) : query;

export const webAnswers =
  (features: readonly Pages[], world: World): HttpService =>
  request => {
    const address = `${request.method} ${request.path}`;
    for (const pages of features) {
      const answer = pages[address]?.(fieldsOf(request), world, request);
      if (answer !== undefined) return answer;
    }
  };

/** Starts the web services beside the gateways. */
export const startWeb = (features: readonly Pages[], world: World, port?: number) =>
  serveHttp(webAnswers(features, world), port);
