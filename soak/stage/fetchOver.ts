import { contentOf, type HttpAnswer, type HttpService } from '../../practice/serveHttp';
import type { Line } from './Line';

const PAGE = 'http://page/';
const NOT_FOUND = 404;

/** A `fetch` that asks these services, by their addresses, over the line. The page's own files always come. */
export const fetchOver =
  (line: Line, services: Record<string, HttpService>) =>
  async (address: string, { method = 'GET', headers = {}, body, signal }: RequestInit = {}) => {
    const { host, origin, pathname: path, searchParams: query, href } = new URL(address, PAGE);
    if (href.startsWith(PAGE)) return Response.json({});
    const named = Object.fromEntries([...new Headers(headers), ['host', host]]);
    const sent = Buffer.from(await new Response(body).arrayBuffer());
    const request = { method, path, query, headers: named, type: named['content-type'] ?? '', body: sent };

    return new Promise<Response>((resolve, reject) => {
      const [answered, failed] = [line.time.onPage(resolve), line.time.onPage(reject)];
      signal?.addEventListener('abort', () => failed(signal.reason));
      line.time.after(Math.max(line.wayOf(), line.heldFor), () => {
        if (line.isDown) return failed('no route');
        const answer = services[origin]?.(request);
        const mishap = line.fateOf(`${method} ${path}`, ['dropped', 'doubled', 'late']);
        // A browser repeats a request whose connection broke; the page hears the second answer only.
        const heard = mishap === 'doubled' ? services[origin]?.(request) : answer;
        if (mishap !== 'dropped') line.time.after(line.wayOf(mishap), () => answered(responseOf(heard)));
        else line.time.after(3 * line.wayOf('late'), () => failed('no answer'));
      });
    });
  };

function responseOf(answer: HttpAnswer = NOT_FOUND): Response {
  if (typeof answer === 'number') return new Response(null, { status: answer });
  const { type, body } = contentOf(answer);
  return new Response(body as BodyInit, { headers: { 'content-type': type } });
}
