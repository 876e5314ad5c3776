import { onceEach } from './onceEach';

/** Set once the server has lacked a file of this page. It has another release then, which only a new start brings. */
export const page = { isOutdated: false };

/**
 * Every `import()` of a build runs through here. Many browsers remember a module that they failed to fetch for as long
 * as the page lives, and a failed preload as well. So the files are first fetched into the cache as plain ones, and
 * imported only when all of them have come.
 */
export async function importChunk<T>(
  run: () => Promise<T>,
  files: string[] = [],
  importer?: string,
): Promise<T> {
  await Promise.all(files.map(file => intoCache(new URL(file, importer).href)));
  return run();
}

/** Milliseconds without a byte after which a fetch has lost its connection. A browser would wait for it for ever. */
const LONGEST_SILENCE = 10_000;
const TRIES = 3;

const intoCache = onceEach(async address => {
  if (isOnPage(address)) return;
  for (let tries = 1; !(await hasCome(address)); tries++)
    if (tries === TRIES) throw new Error(`nothing comes from ${address}`);
});

/** False when its connection has died on the way. */
async function hasCome(address: string): Promise<boolean> {
  const lost = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const heard = () => {
    clearTimeout(timer);
    timer = setTimeout(() => lost.abort(), LONGEST_SILENCE);
  };
  try {
    heard();
    const answer = await fetch(address, { signal: lost.signal });
    // For a file that is gone some servers send their start page.
    const isPage = answer.ok && /html/.test(answer.headers.get('content-type') ?? '');
    if (isPage || answer.status === 404) page.isOutdated = true;
    if (isPage || !answer.ok) throw new Error(`no code at ${address}`);
    const reader = answer.body!.getReader();
    do heard();
    while (!(await reader.read()).done);
    return true;
  } catch (error) {
    if (lost.signal.aborted) return false;
    throw error;
  } finally {
    clearTimeout(timer);
  }
}

function isOnPage(address: string): boolean {
  const links = document.querySelectorAll<HTMLLinkElement>('link[rel=modulepreload]');
  return [...links].some(link => link.href === address) || [...document.scripts].some(s => s.src === address);
}
