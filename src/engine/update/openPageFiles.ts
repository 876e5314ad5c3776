import { setHost } from '../host/host';
import { PageFiles } from './pageFiles';
import workerUrl from './worker?worker&url';

/**
 * Gives a page that plays a phone app its files, with those of the package that the client reads at once. From the next
 * opening of the page on, finished updates take the place of the package. A package that has none of those files leaves
 * the app without any, and so without updates, as does a browser that keeps none, for instance on an insecure address.
 */
export async function openPageFiles(packaged: string[]): Promise<void> {
  try {
    const files = await PageFiles.open();
    const found = await Promise.all(packaged.map(name => copyFromPackage(name, files)));
    if (!found.includes(true)) return;
    await navigator.serviceWorker.register(`${workerUrl}?for=${encodeURIComponent(location.search)}`);
    await navigator.serviceWorker.ready;
    setHost({ files });
  } catch (error) {
    console.error(error);
  }
}

async function copyFromPackage(name: string, files: PageFiles): Promise<boolean> {
  // A server may answer an unknown name with its start page, but only where a page is wanted.
  const answer = await fetch(name, { headers: { accept: 'application/json' }, cache: 'no-cache' });
  return answer.ok && files.write(files.packagePath + name, new Uint8Array(await answer.arrayBuffer()));
}
