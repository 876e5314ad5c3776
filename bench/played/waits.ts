import { median, tell } from '../figures';
import { installStopwatch, type Opening, timeToOpen } from './stopwatch';
import { GAMES, type Site, Visit } from './Visit';

/** Without a graphics card the 2D canvas is the fast way to paint, and painting is part of these times. */
const TIMED = { query: 'plain', prepare: installStopwatch };

const LOGINS = 3;
/** The ms for which the lobby shows that it enters a game. */
const SWITCH_AFTER = 500;
const HEAVIEST = 5;

/** All that a new guest can open from the lobby. */
const ENTRIES = `
  storeBtnAni bagBtn taskBtn actNode fuliBtn haoYouNode roleBtn kouShenActNode exchangeNode
  newPlayerAwardNode hourLoginAwardNode monthCard luckyBoxBtn playAwardLayout treasureBtn attractTaskBtn
  mysteriousGiftNode firstChargeNode daySaleChargeNode shakeNode feedbackBtn mailBtn settingBtn headBg gameBtn1`
  .trim()
  .split(/\s+/);

/** Each time with an empty cache, and tapped as soon as the terms are agreed to. */
export async function login(site: Site): Promise<void> {
  const times: number[] = [];
  while (times.length < LOGINS) {
    const visit = await Visit.begin(site, TIMED);
    await visit.logsIn();
    times.push(
      await visit.page.evaluate(
        () => performance.getEntriesByName('lobby-filled')[0].startTime - window.stopwatch.tapped,
      ),
    );
    await visit.end();
  }
  const all = `the middle one of ${times.map(Math.round).join(', ')}`;
  tell('from tapping login to a filled lobby', median(times), 'ms', 600, all);
}

export async function tables(site: Site): Promise<void> {
  for (const { name, rooms, room, seat } of GAMES) {
    const visit = await Visit.begin(site, TIMED);
    await visit.logsIn();
    await visit.looksAround();
    await timeToOpen(visit, rooms);
    const { drawn, complete } = await timeToOpen(visit, room, seat);
    const what = `from a room's tile to the first ${name} table, beside the pause of ${SWITCH_AFTER} ms`;
    tell(what, drawn - SWITCH_AFTER, 'ms', 1000, `complete after ${Math.round(complete - SWITCH_AFTER)} ms`);
    await visit.end();
  }
}

export async function screens(site: Site): Promise<void> {
  const visit = await Visit.begin(site, TIMED);
  await visit.logsIn();
  await visit.looksAround();
  const times: (Opening & { entry: string })[] = [];
  for (const entry of ENTRIES) {
    times.push({ entry, ...(await timeToOpen(visit, entry)) });
    await visit.goesBack();
  }
  await visit.end();
  times.sort((a, b) => b.drawn - a.drawn);
  for (const { entry, drawn, complete } of times.slice(0, HEAVIEST))
    tell(
      `first opening of the screen behind ${entry}`,
      drawn,
      'ms',
      150,
      `complete after ${Math.round(complete)} ms`,
    );
  console.info(
    `the other ${times.length - HEAVIEST} screens: ${Math.round(times[HEAVIEST].drawn)} ms or less`,
  );
}
