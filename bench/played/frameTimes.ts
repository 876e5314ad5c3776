import { tell } from '../figures';
import { GAMES, type Site, Visit } from './Visit';

declare global {
  interface Window {
    /** The draw calls of each frame that the client has had. */
    draws: number[];
  }
}

/**
 * By WebGL, which leaves the painting to another process: what remains in the page is the script. (The 2D canvas paints
 * inside the script's calls whenever it has recorded enough.) The window is small, since that process has no card.
 */
const COUNTED = { isTiny: true, prepare: countDraws };

/** In ms, and in turns of the wheel. */
const WATCHED = 4000;
const TURNS = 150;
/** The pace until the hand has begun, and the ms that its dealing may take. */
const BRISK = 0.2;
const DEALING = 4000;

function countDraws(): void {
  window.draws = [0];
  const count = () => {
    window.draws.push(0);
    requestAnimationFrame(count);
  };
  count();
  const graphics = WebGL2RenderingContext.prototype;
  const { drawElements } = graphics;
  graphics.drawElements = function (...args) {
    window.draws[window.draws.length - 1]++;
    drawElements.apply(this, args);
  };
}

/** The processor's time for all script, answers and timers included, shared among the frames. */
async function measure(
  { page, devTools }: Visit,
  where: string,
  during = () => page.waitForTimeout(WATCHED),
) {
  await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });
  const spent = async () => {
    const { metrics } = await devTools.send('Performance.getMetrics');
    return 1000 * metrics.find(({ name }) => name === 'ScriptDuration')!.value;
  };
  const before = await spent();
  await page.evaluate(() => void window.draws.splice(0, Infinity, 0));
  const began = performance.now();
  await during();
  const draws = await page.evaluate(() => window.draws);
  const apart = (performance.now() - began) / draws.length;
  const time = ((await spent()) - before) / draws.length;
  await devTools.send('Performance.disable');
  const more = `at most ${Math.max(...draws)} draw calls; a frame every ${apart.toFixed(1)} ms`;
  tell(`script in a frame ${where}`, time, 'ms', 2, more);
}

/** Turns the wheel over something in every frame. */
async function scroll(visit: Visit, where: string, list: string, [x, y]: number[]) {
  const { page } = visit;
  await visit.sees(list);
  await visit.seesNo('waitingLayer');
  const box = (await page.evaluate(name => window.inspector.find(name), list))!;
  await page.mouse.move(box.x + box.width / 2, box.y + box.height / 2);
  await measure(visit, where, async () => {
    for (let i = 0; i < TURNS; i++) {
      await page.mouse.wheel(x, y);
      await page.evaluate(() => new Promise(requestAnimationFrame));
    }
  });
}

export async function lobbyFrames(site: Site): Promise<void> {
  const visit = await Visit.begin(site, COUNTED);
  await visit.logsIn();
  await visit.looksAround();
  await measure(visit, 'of the lobby');
  // Driving the wheel costs script too, so the lists are to be compared with this.
  await scroll(visit, 'of the lobby under a turning wheel', 'gameBtn0', [45, 0]);
  await visit.taps('kouShenActNode');
  await scroll(visit, "while the pass's track scrolls to level 50", 'ZW_RepeatScrollView', [45, 0]);
  await visit.sees('50');
  await visit.taps('btnClose', 'gameBtn1', '大奖赛');
  await visit.sees('免费报名');
  await measure(visit, "of the grand prize match's board");
  await scroll(visit, 'while its 100 rows scroll', 'ZW_PlayerInfo_List', [0, 50]);
  await visit.sees('100');
  await visit.end();
}

export async function tableFrames(site: Site): Promise<void> {
  for (const game of GAMES) {
    const visit = await Visit.begin(site, COUNTED);
    await visit.logsIn();
    visit.world.pace = BRISK;
    await visit.taps(game.rooms, game.room);
    await visit.sees(game.dealt);
    visit.world.pace = 1;
    await visit.page.waitForTimeout(DEALING);
    await measure(visit, `of a ${game.name} hand`);
    await visit.end();
  }
}
