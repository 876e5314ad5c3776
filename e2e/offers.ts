import { until } from './atTable';
import type { Player } from './browser';

/** Presses a button of a dialog once it has come to its place, where it may go on pulsing. */
export async function presses(player: Player, dialog: string, button: string): Promise<void> {
  await player.sees(dialog);
  let last: number[] = [];
  const [x, y] = await until(async () => {
    await player.page.evaluate(() => new Promise(done => setTimeout(() => requestAnimationFrame(done), 120)));
    const box = await player.page.evaluate(name => window.inspector.find(name), button);
    const middle = box?.width ? [box.x + box.width / 2, box.y + box.height / 2].map(Math.floor) : [];
    const rests = middle.length && middle.every((value, i) => Math.abs(value - last[i]) <= 1);
    last = middle;
    return rests ? middle : undefined;
  });
  await player.page.mouse.click(x, y);
}

export async function closes(player: Player, dialog: string, button = 'btnClose'): Promise<void> {
  await presses(player, dialog, button);
  await player.seesNo(dialog);
}

/** Pays for an offer, and takes its reward. */
export async function pays(player: Player, dialog: string): Promise<void> {
  await presses(player, dialog, 'btnBuy');
  await closes(player, 'awardBox', '开心收下');
}

/** The same for an offer that then goes by itself. */
export async function buys(player: Player, dialog: string): Promise<void> {
  await pays(player, dialog);
  await player.seesNo(dialog);
}
