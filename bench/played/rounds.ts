import { type Census, takeCensus } from './census';
import { GAMES, type Site, Visit } from './Visit';

const FIRST = 3;
const LAST = 30;

/**
 * How much more there may be: less than one texture, listener or timer for each round. The last tables' nodes differ by
 * their players' head frames, and in the heap the caches of text widths and of the renderer's library are still filling.
 */
const LEEWAY: Census = { heap: 300, nodes: 150, textures: 13, listeners: 13, timers: 13 };

/** The ms in which what a round has started comes to its end. */
const SETTLING = 2000;

/** Runs in the page: its time passes four times as fast, since most of a round is waiting. */
function hurry(): void {
  const SPEED = 4;
  for (const name of ['setTimeout', 'setInterval'] as const) {
    const set = window[name].bind(window) as Window['setTimeout'];
    Object.assign(window, {
      [name]: (run: () => void, ms = 0, ...args: []) => set(run, ms / SPEED, ...args),
    });
  }
  for (const clock of [performance, Date]) {
    const now = clock.now.bind(clock);
    const start = now();
    clock.now = () => start + Math.round((now() - start) * SPEED);
  }
}

async function round(visit: Visit, atTable = 0): Promise<void> {
  await visit.taps('storeBtnAni');
  // Left sooner, the first tab would be built in some rounds and not in others.
  await visit.sees('免费领取');
  await visit.sees('30元');
  await visit.taps('钻 石');
  await visit.sees('160钻石');
  await visit.goesBack();
  for (const game of GAMES) {
    await visit.taps(game.rooms, game.room);
    await visit.sees(game.seat);
    await visit.page.waitForTimeout(atTable);
    await visit.taps(game.exit);
    await visit.isInLobby();
    await visit.goesBack();
  }
}

/** Lobby, shop, card table, lobby, mahjong table, again and again. Fails if anything piles up. */
export async function rounds(site: Site): Promise<void> {
  const visit = await Visit.begin(site, { query: 'paints=1', isTiny: true, prepare: hurry });
  await visit.logsIn();
  const after = async (count: number) => {
    for (let i = 1; i < count; i++) await round(visit);
    // Each game holds on to its last table until the next, so that one has to be complete both times.
    await round(visit, SETTLING);
    await visit.page.waitForTimeout(SETTLING);
    return takeCensus(visit.devTools);
  };
  const [early, late] = [await after(FIRST), await after(LAST - FIRST)];
  await visit.end();

  for (const kind of Object.keys(LEEWAY) as (keyof Census)[]) {
    const [from, to] = [early, late].map(census => Math.round(census[kind]));
    // Nothing of a kind means that the census no longer knows it.
    const holds = from > 0 && to - from <= LEEWAY[kind];
    const unit = kind === 'heap' ? ' kB' : '';
    const goal = `goal: at most ${LEEWAY[kind]}${unit} more${holds ? '' : ', FAILED'}`;
    console.info(`${kind} after round ${FIRST}: ${from}${unit}; after round ${LAST}: ${to}${unit} (${goal})`);
    if (!holds) process.exitCode = 1;
  }
}
