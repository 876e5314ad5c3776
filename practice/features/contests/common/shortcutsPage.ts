/*
 * Builds a plain HTML page with a section for each contest, and runs a contest's shortcut when its
 * button is pressed. The buttons lie in one form and send their text as `do`. The POST handler
 * looks that text up among the shortcuts of all the contests, runs what it finds and answers with
 * the page drawn anew.
 */
import type { Feature } from '../../../gateway/Feature';
import type { World } from '../../../gateway/World';
import { Content } from '../../../serveHttp';
import type { Contest } from './Contest';

const NOT_FOUND = 404;

const section = ({ title, shortcuts, notes }: Contest, world: World): string => {
  const buttons = Object.keys(shortcuts).map(text => `<button name="do" value="${text}">${text}</button>`);
  const lines = notes?.(world).map(note => `<p>${note}</p>`) ?? [];
  return `<h2>${title}</h2><p>${buttons.join(' ')}</p>${lines.join('')}`;
};

const page = (contests: readonly Contest[], world: World, note: string) =>
  new Content(
    'text/html; charset=utf-8',
    `<!doctype html><html lang="en"><meta name="viewport" content="width=device-width"><title>Contests</title>
<style>body { font: 16px system-ui; max-width: 36em; margin: 2em auto } button { font: inherit; padding: .4em 1em }</style>
<h1>Contests</h1><p role="status">${note}</p><form method="post">${contests.map(contest => section(contest, world)).join('')}</form></html>`,
  );

/** One page with a button for each of the contests' shortcuts. */
export const shortcutsPage = (contests: readonly Contest[]): Feature => ({
  pages: {
    'GET /contests': (_, world) => page(contests, world, 'Periods end by the clock, or here.'),
    'POST /contests'(form, world) {
      const all = contests.flatMap(({ shortcuts }) => Object.entries(shortcuts));
      // Of two contests with the same button text the first in the list would be run, so the texts
      // must differ. An unknown or absent text finds nothing, and the empty array then leaves
      // `run` undefined.
      const [text, run] = all.find(([text]) => text === form.get('do')) ?? [];
      if (!run) return NOT_FOUND;
      run(world);
      // Drawn after the run, so the notes tell of the new state.
      return page(contests, world, `Done: ${text}.`);
    },
  },
});
