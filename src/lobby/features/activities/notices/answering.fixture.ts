import type { Reader } from '#framework/format/read';
import type { Reply } from '#lobby/base/requests/answers';

/** Answers the requests of an activity's client where there are no servers. Returns what undoes that. */
export function answering(client: object, dataAt: (path: string) => unknown): () => void {
  const serve = <T>(path: string, _fields: object, read: Reader<T>, answer: (reply: Reply<T>) => void) =>
    answer({ code: 0, data: read(dataAt(path)) });
  const own = { ask: serve, post: serve, askSigned: serve };
  Object.assign(client, own);
  return () => {
    for (const request of Object.keys(own)) Reflect.deleteProperty(client, request);
  };
}
