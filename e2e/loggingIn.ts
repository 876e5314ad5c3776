import { Player } from './browser';

export const reads = ({ page }: Player, text: string) =>
  page.waitForFunction(
    wanted => window.inspector?.texts().some(shown => shown.replaceAll('\n', '').includes(wanted)),
    text,
  );

/** Opens the client and agrees to the terms. */
export async function open(): Promise<Player> {
  const player = await Player.open();
  await player.taps('checkToggle');
  await player.sees('checkmark');
  return player;
}

/** Types into a form, from this box to the next, and sends it behind the last text. */
export async function fill(player: Player, box: string, ...texts: string[]): Promise<void> {
  const { keyboard } = player.page;
  await player.taps(box);
  for (const [i, text] of texts.entries()) {
    if (i) await keyboard.press('Tab');
    await keyboard.press('ControlOrMeta+A');
    await keyboard.type(text);
  }
  await keyboard.press('Enter');
}

export const logIn = (player: Player, account: string, password: string) =>
  fill(player, 'editUserAccout', account, password);

/** The browser takes a moment to put the session away. */
export const sessionIsKept = ({ page }: Player) =>
  page.waitForFunction(
    () =>
      new Promise(answer => {
        const opening = indexedDB.open('credentials');
        opening.onsuccess = () => {
          const names = opening.result.transaction('texts').objectStore('texts').getAllKeys();
          names.onsuccess = () => answer(names.result.some(name => String(name).startsWith('lastSessionId')));
        };
      }),
  );
