import { createServer, type ServerResponse } from 'node:http';
import querystring from 'node:querystring';
import { GameConfig } from '#framework/config/gameConfig';
import { md5 } from '../digests';
import { keepNewest } from '../keepNewest';
import { listen, place } from '../serveHttp';
import { manifestOf, type Release, wholeGame } from './release';

/** What can go wrong on the way to a client. */
interface Fault {
  /** Part of the address that it happens to. */
  at: string;
  /** "damaged": one byte is another; "cut": the line breaks in the middle; "refused": status 500. */
  kind: 'damaged' | 'cut' | 'refused';
  /** How often it happens; always when left out. */
  times?: number;
}

export interface UpdateServer {
  url: string;
  /** The addresses asked for last, in order, without their queries. */
  log: string[];
  /** Faults to switch on. */
  faults: Fault[];
  /** Offers a version of an id; the one published last is the newest. */
  publish(release: Release): void;
  close(): void;
}

const MOST_LOGGED = 1000;

/** Serves manifests and, on two mirrors, the files that they list. */
export async function startUpdateServer(port = 0): Promise<UpdateServer> {
  /** The newest versions by id. Games are also offered whole, as one archive. */
  const offers = new Map<string, { release: Release; whole: Uint8Array | null }>();
  const log: string[] = [];
  const faults: Fault[] = [];
  const server = createServer((request, response) => {
    const [pathname] = request.url!.split('?');
    log.push(pathname);
    keepNewest(log, MOST_LOGGED);
    response.setHeader('access-control-allow-origin', '*');
    const fault = faults.find(({ at, times = 1 }) => times > 0 && pathname.includes(at));
    if (fault?.times) fault.times--;
    const data = contentOf(querystring.unescape(pathname));
    if (fault?.kind === 'refused') response.writeHead(500).end();
    else if (!data) response.writeHead(404).end();
    else send(response, data, fault);
  });
  const { url: address, close } = await listen(server, port);
  // Manifests keep it, so it may not change with the network. Only pages of this machine have files to update.
  const url = address.replace(place.name, '127.0.0.1');

  /** /42108/hotfix_update, /manifest/42108/1.0.0.2, /zip/42038/1.0.0.2 and /a/42108/1.0.0.2/assets/hall/index.js */
  function contentOf(path: string): Uint8Array | null | undefined {
    const [, place, ...rest] = path.split('/');
    if (rest[0] === 'hotfix_update') return answerFor(place);
    const [id, version, ...name] = rest;
    const offer = offers.get(id);
    if (!offer || offer.release.version !== version) return;
    if (place === 'manifest') return json(manifestOf(offer.release, url));
    if (place === 'zip') return offer.whole;
    const { files } = offer.release;
    const file = name.join('/');
    if ((place === 'a' || place === 'b') && Object.hasOwn(files, file)) return files[file];
  }

  /** The first manifest address leads nowhere, as one of several may at any time. */
  function answerFor(id: string): Uint8Array | undefined {
    const offer = offers.get(id);
    if (!offer) return;
    const at = `${id}/${offer.release.version}`;
    const manifest_url = [`${url}/manifest/none`, `${url}/manifest/${at}`];
    const { whole } = offer;
    if (!whole) return json({ manifest_url });
    const zip_url = { url: [`${url}/zip/${at}`], size: whole.length };
    return json({ manifest_url, zip_url, project_md5: md5(whole) });
  }

  return {
    url,
    log,
    faults,
    publish(release) {
      const whole = release.id === GameConfig.lobbyid ? null : wholeGame(release);
      offers.set(String(release.id), { release, whole });
    },
    close,
  };
}

const json = (value: unknown): Uint8Array => Buffer.from(JSON.stringify(value));

function send(response: ServerResponse, data: Uint8Array, fault?: Fault): void {
  const body = Buffer.from(data);
  response.setHeader('content-length', body.length);
  if (fault?.kind === 'damaged') body[0] ^= 1;
  if (fault?.kind !== 'cut') response.end(body);
  else response.write(body.subarray(0, body.length / 2), () => response.destroy());
}
