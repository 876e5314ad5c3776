import { onceEach } from './onceEach';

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

const intoCache = onceEach(async address => {
  if (isOnPage(address)) return;
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`no code at ${address}`);
  await answer.arrayBuffer();
});

function isOnPage(address: string): boolean {
  const links = document.querySelectorAll<HTMLLinkElement>('link[rel=modulepreload]');
  return [...links].some(link => link.href === address) || [...document.scripts].some(s => s.src === address);
}
