const FRAMES = 150;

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

/** From the lobby of a new guest: opens the battle pass and scrolls its track from level 1 to 50. */
export async function passTrack(page) {
  const middleOf = async name => {
    const box = await (await page.waitForFunction(wanted => window.inspector.find(wanted), name)).jsonValue();
    return [box.x + box.width / 2, box.y + box.height / 2];
  };
  const lobby = await frameTime(page);
  await page.mouse.click(...(await middleOf('kouShenActNode')));
  await page.mouse.move(...(await middleOf('ZW_RepeatScrollView')));
  await page.waitForFunction(() => !window.inspector.find('waitingLayer'));
  const track = await frameTime(page, () => page.mouse.wheel(45, 0));
  await middleOf('50');
  return `frame while the pass's track scrolls to level 50: ${track.toFixed(2)} ms; of the lobby: ${lobby.toFixed(2)} ms`;
}
