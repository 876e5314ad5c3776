const FRAMES = 150;
/** A screen takes about this long to come in. */
const SETTLING_MS = 600;

/** The script's milliseconds in a frame, while `step` is done before each. */
async function frameTime(page, step) {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  const spent = async () =>
    (await session.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'ScriptDuration')
      .value;
  await page.evaluate(() => {
    const counter = { frames: 0 };
    const count = () => {
      counter.frames++;
      requestAnimationFrame(count);
    };
    window.counter = counter;
    count();
  });
  const before = await spent();
  for (let i = 0; i < FRAMES; i++) {
    await step?.();
    await page.evaluate(() => new Promise(requestAnimationFrame));
  }
  return (1000 * ((await spent()) - before)) / (await page.evaluate(() => window.counter.frames));
}

async function middleOf(page, name) {
  const box = await (await page.waitForFunction(wanted => window.inspector.find(wanted), name)).jsonValue();
  return [box.x + box.width / 2, box.y + box.height / 2];
}

async function tap(page, name) {
  await page.waitForFunction(wanted => !!window.inspector.taker(wanted), name);
  await page.waitForTimeout(SETTLING_MS);
  await page.mouse.click(...(await middleOf(page, name)));
}

/** Turns the wheel over a list in every frame, and sees to it that `last` has come into view. */
async function scrolling(page, list, wheel, last) {
  await page.mouse.move(...(await middleOf(page, list)));
  await page.waitForFunction(() => !window.inspector.find('waitingLayer'));
  const time = await frameTime(page, () => page.mouse.wheel(...wheel));
  await middleOf(page, last);
  return time.toFixed(2);
}

/** From the lobby of a new guest: scrolls the battle pass's track and the grand prize match's board to their ends. */
export async function scrolledLists(page) {
  const lobby = await frameTime(page);
  await tap(page, 'kouShenActNode');
  const track = await scrolling(page, 'ZW_RepeatScrollView', [45, 0], '50');
  for (const name of ['btnClose', 'gameBtn1', '大奖赛']) await tap(page, name);
  await middleOf(page, '免费报名');
  const resting = await frameTime(page);
  const board = await scrolling(page, 'ZW_PlayerInfo_List', [0, 50], '100');
  return [
    `frame while the pass's track scrolls to level 50: ${track} ms; of the lobby: ${lobby.toFixed(2)} ms`,
    `frame while a board of 100 rows scrolls to its end: ${board} ms; while it rests: ${resting.toFixed(2)} ms`,
  ].join('\n');
}
