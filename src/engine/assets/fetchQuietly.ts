import { getBundles } from './bundles';
import type { Entry } from './entries';

/** Milliseconds in which what is on the screen has the line to itself. */
const HEAD_START = 1000;

const artOf = ({ picture }: Entry) => (picture && 'later' in picture.source ? picture.source.later : []);

/**
 * Fetches the code and then the art of the loaded bundles, one after another, so that what the player asks for
 * meanwhile need not queue. It gives up at the first failure: what is left comes when it is opened.
 */
export async function fetchQuietly(): Promise<void> {
  const entries = getBundles().flatMap(bundle => bundle.entries);
  const wanted = [...entries.flatMap(entry => entry.fetch ?? []), ...entries.flatMap(artOf)];
  await new Promise(done => setTimeout(done, HEAD_START));
  try {
    for (const fetch of wanted) await fetch();
  } catch (error) {
    console.warn('fetching ahead has stopped', error);
  }
}
