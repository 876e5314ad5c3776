import { afterEach, expect, it } from 'vitest';
import { TextEncoderGBK } from '#framework/text/gbk';
import { Player, useBrowser } from './browser';
import { LeakWatch } from './leaks';
import { fill, logIn, openLogin, reads, sessionIsKept } from './loggingIn';
import { useServers } from './servers';

useBrowser();
const servers = useServers();
afterEach(() => {
  Object.assign(servers.gateway.world, { refusal: undefined, intercept: () => false });
});

it('lets a guest in who has agreed to the terms, and the next time at once', async () => {
  const player = await Player.open();
  await player.taps('游客登录');
  await reads(player, '请先勾选同意隐私政策和用户协议');
  await player.taps('checkToggle');
  await player.taps('游客登录');
  await player.isInScene('hall');
  await player.sees('游客01');
  await sessionIsKept(player);

  await player.page.reload();
  await player.isInScene('hall');
  await player.sees('游客01');
});

it('fetches no file twice, though the page asks for the first ones ahead of their use', async () => {
  const { page } = await openLogin('账号登录');
  const files = await page.evaluate(() =>
    (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
      .filter(({ transferSize }) => transferSize > 0)
      .map(({ name }) => name),
  );
  expect(files.filter((file, i) => files.indexOf(file) < i)).toEqual([]);
  expect(files.filter(file => file.endsWith('/assets/hall/config.json'))).toHaveLength(1);
});

it('takes an account with its own password alone', async () => {
  const leaks = new LeakWatch(servers.gateway.world);
  const owner = await openLogin('账号登录');
  await logIn(owner, 'lisi', 'right123');
  await owner.isInScene('hall');

  const player = await openLogin('账号登录');
  await logIn(player, 'lisi', 'wrong123');
  await reads(player, '抱歉！您输入的账号错误或密码不正确！(4)');
  await player.taps('确定');
  await logIn(player, 'lisi', 'right123');
  await player.isInScene('hall');
  await player.sees('lisi');
  await leaks.expectNoneOf('right123', 'wrong123');
});

it.each([
  [72, '您的登录信息已失效，请重新登录!'],
  [999, '登录失败999'],
])('tells a player who is refused with %i: %s', async (flag, text) => {
  servers.gateway.world.refusal = { flag };
  const player = await openLogin('游客登录');
  await reads(player, text);
  await player.taps('确定');
  await player.sees('游客登录');
});

it('shows the buttons to a player whose session the gateway does not answer', async () => {
  const player = await openLogin('游客登录');
  await player.isInScene('hall');
  servers.gateway.world.intercept = () => true;
  await player.page.reload();
  await player.sees('上次登录');
});

it('leaves a player at the buttons when the gateway hangs up, and lets him in when it is back', async () => {
  let drops = 0;
  servers.gateway.world.intercept = (_, link) => {
    drops++;
    link.drop();
    return true;
  };
  const player = await openLogin('游客登录');
  await expect.poll(() => drops).toBeGreaterThan(0);
  await player.sees('连接失败，请检查您的网络');
  await player.taps('确定');
  await player.seesNo('正在登录中...');
  servers.gateway.world.intercept = () => false;
  await player.taps('游客登录');
  await player.isInScene('hall');
});

it('tells a player that his account has logged in elsewhere', async () => {
  const leaks = new LeakWatch(servers.gateway.world);
  const players = [await openLogin('账号登录'), await openLogin('账号登录')];
  for (const player of players) {
    await logIn(player, 'wangwu', 'right123');
    await player.isInScene('hall');
  }
  await reads(players[0], '您的账号在其它设备登录');
  await leaks.expectNoneOf('right123');
});

it('gives the player of an old account a new one', async () => {
  const leaks = new LeakWatch(servers.gateway.world);

  const player = await openLogin('账号登录');
  const ext = TextEncoderGBK('{"sk_numid":77}') as never;
  servers.gateway.world.refusal = { flag: 41, ext, sessionid: new Uint8Array(16) };
  await logIn(player, '老赵老赵', 'old12345');
  await player.taps('立即升级');
  await fill(player, 'editUserPwd', 'xkq132', 'xkq132');
  await reads(player, '升级后的账号为：老赵老赵');
  servers.gateway.world.refusal = undefined;
  await player.taps('立即登录');
  await player.seesNo('resetAccountLayer');
  await player.taps('登录');
  await player.isInScene('hall');
  await player.sees('老赵老赵');
  await leaks.expectNoneOf('old12345', 'xkq132');
});

it.each([
  ['a store', '&host=android&channel=10035001', ['登录游戏']],
  ['the mini-game host', '&host=wechat&channel=10019001', ['游客登录', '账号登录']],
  ['a phone', '&host=android', ['游客登录', '微信登录', '账号登录']],
])('has for %s buttons of its own', async (_, address, buttons) => {
  const player = await Player.open(address);
  for (const button of buttons) await player.sees(button);
});

it('opens the agreements from the tick box', async () => {
  const player = await Player.open();
  await player.taps('《用户协议》');
  const page = player.page.frameLocator('iframe');
  await page.getByRole('heading', { name: '用户协议' }).waitFor();
  await player.taps('btnClose');
  await player.seesNo('webHtmlLayer');
  await player.taps('《隐私政策》');
  await page.getByRole('heading', { name: '隐私权政策' }).waitFor();
});

it('asks a player of the App Store to agree before anything else', async () => {
  const player = await Player.open('&host=ios');
  await player.taps('《隐私权政策》');
  await reads(player, '本政策说明我们收集哪些信息');
  await player.taps('btnClose');
  await player.taps('拒绝');
  await reads(player, '拒绝后将无法进入游戏');
  await player.taps('确定');
  await player.page.click('text=重新打开');
  await player.taps('同意');
  await player.sees('一键登录');
  await player.page.reload();
  await player.sees('一键登录');
});
