import { afterEach, it } from 'vitest';
import { Player, useBrowser } from './browser';
import { useServers } from './servers';

useBrowser();
const servers = useServers();
afterEach(() => {
  servers.gateway.world.refusal = undefined;
});

const reads = ({ page }: Player, text: string) =>
  page.waitForFunction(
    wanted => window.inspector?.texts().some(shown => shown.replaceAll('\n', '').includes(wanted)),
    text,
  );

/** Opens the client and agrees to the terms. */
async function open(): Promise<Player> {
  const player = await Player.open();
  await player.taps('checkToggle');
  await player.sees('checkmark');
  return player;
}

async function logIn(player: Player, account: string, password: string): Promise<void> {
  const { keyboard } = player.page;
  await player.taps('editUserAccout');
  for (const [text, end] of [
    [account, 'Tab'],
    [password, 'Enter'],
  ]) {
    await keyboard.press('ControlOrMeta+A');
    await keyboard.type(text);
    await keyboard.press(end);
  }
}

/** The browser takes a moment to put the session away. */
const sessionIsKept = ({ page }: Player) =>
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

it('lets a guest in who has agreed to the terms, and the next time at once', async () => {
  const player = await Player.open();
  await player.taps('游客登录');
  await reads(player, '请先勾选同意隐私政策和用户协议');
  await player.taps('checkToggle');
  await player.taps('游客登录');
  await player.isInScene('hall');
  await player.sees('游客100001');
  await sessionIsKept(player);

  await player.page.reload();
  await player.isInScene('hall');
  await player.sees('游客100001');
});

it('takes an account with its own password alone', async () => {
  const owner = await open();
  await owner.taps('账号登录');
  await logIn(owner, 'lisi', 'right123');
  await owner.isInScene('hall');

  const player = await open();
  await player.taps('账号登录');
  await logIn(player, 'lisi', 'wrong123');
  await reads(player, '抱歉！您输入的账号错误或密码不正确！(4)');
  await player.taps('确定');
  await logIn(player, 'lisi', 'right123');
  await player.isInScene('hall');
  await player.sees('lisi');
});

it.each([
  [72, '您的登录信息已失效，请重新登录!'],
  [999, '登录失败999'],
])('tells a player who is refused with %i: %s', async (flag, text) => {
  const player = await open();
  servers.gateway.world.refusal = { flag };
  await player.taps('游客登录');
  await reads(player, text);
  await player.taps('确定');
  await player.sees('游客登录');
});

it('shows the buttons to a player whose session the gateway does not answer', async () => {
  const player = await open();
  await player.taps('游客登录');
  await player.isInScene('hall');
  servers.gateway.world.intercept = () => true;
  await player.page.reload();
  await player.sees('上次登录');
  servers.gateway.world.intercept = () => false;
});
