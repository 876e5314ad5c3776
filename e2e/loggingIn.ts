import { Player } from './browser';

export const reads = ({ page }: Player, text: string) =>
  page.waitForFunction(
    wanted => window.inspector?.texts().some(shown => shown.replaceAll('\n', '').includes(wanted)),
    text,
  );

/** Agrees to the terms and taps a login button. The tick box is cleared when the buttons come. */
export async function startLogin(player: Player, button: string): Promise<void> {
  await player.sees(button);
  await player.taps('checkToggle');
  await player.sees('checkmark');
  await player.taps(button);
}

export async function openLogin(button: string): Promise<Player> {
  const player = await Player.open();
  await startLogin(player, button);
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
