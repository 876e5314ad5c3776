import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { List } from '#engine';
import { shellPage } from '#framework/bridges/shell';
import { Platform } from '#framework/config/platform';
import { Hall } from '#framework/hall';
import { pcFrame } from '#framework/pcFrame';
import { openLayer } from '#games/common/model/layers';
import { loginCefController } from '#games/common/model/link/loginCefController';
import { tap, textIn, ui } from '#lobby/base/boxes/screens.fixture';
import { play, until } from '#lobby/lobby.fixture';
import { connect } from '#net/connection/Connect';
import { useGateway } from '../../../../../practice/gateway/client.fixture';
import { ManualClock } from '../../../../../practice/gateway/clock';
import type { Player } from '../../../../../practice/gateway/Player';
import { DesktopShell } from '../../../../../practice/hosts/desktopShell';
import { fixDeal } from '../../../../../practice/tables/mahjong/fixDeal.fixture';
import { fanStories } from '../../../../../practice/tables/mahjong/rules/fixedHands.fixture';
import { TableData2 } from '../../model/table/TableData2';
import { showPlayerDetail } from '../detail/showPlayerDetail';
import { useRealViews } from '../realViews.fixture';
import { isSeen } from '../seated.fixture';

const BASE = 500;
const platform = pcFrame.PLATFORM;

let clock: ManualClock;
let shell: DesktopShell;
let player: Player;

const test = useRealViews();
const servers = useGateway(() => {
  clock = new ManualClock();
  return { clock, options: { popups: false } };
});

const table = () => player.world.rooms.tableOf(player);
const isWindowClosed = () => shell.messages.some(({ method }) => method === 'TitleBarClose');

/** Elsewhere the server's time stands still. */
const playUntil = (holds: () => unknown) => until(() => holds() || void clock.advance(0.5));

async function finishHand(): Promise<void> {
  await playUntil(TableData2.getResultData);
  await until(() => isSeen('Btn_Start'));
}

// The real table behind the real relay, where a computer deals and wins at once.
beforeEach(async () => {
  const { urls, world } = servers.gateway;
  test.client.settle();
  connect.close();
  // Each test is a new window.
  Object.assign(loginCefController, { isLinked: false });
  const body = new URLSearchParams({ device: 'pc', game: '42092' });
  const seat = await (await fetch(`${urls.web}/desktop/enter`, { method: 'POST', body })).json();
  player = world.players.numbered(seat.numid)!;
  fixDeal(world, fanStories.平胡, 1);
  pcFrame.PLATFORM = Platform.CEF;
  vi.stubGlobal('location', { search: `?${new URLSearchParams(seat)}` });
  shell = new DesktopShell(`${urls.lobby}/relay?ssid=${seat.ssid}`);
  await test.client.enter(player);
  await playUntil(() => isSeen('startGameAni'));
});

afterEach(() => {
  pcFrame.PLATFORM = platform;
  delete shellPage.app;
  vi.unstubAllGlobals();
});

it('asks before the window closes on a hand, and the runaway pays', async () => {
  const { gold } = player;
  shell.press('Close');
  await play();
  expect([textIn('messageBox2'), isWindowClosed()]).toEqual(['强制离开会扣除金币，确定要退出？', false]);
  await tap(ui('messageBox2').find('btnOK')!);
  await until(() => !table());
  // The hand's fee as well.
  expect([gold - player.gold, isWindowClosed()]).toEqual([(4 + 1) * BASE, true]);
});

it('frees the seat for nothing when the window closes after a hand', async () => {
  await finishHand();
  const { gold } = player;
  shell.press('Close');
  await until(() => !table());
  expect([player.gold, isWindowClosed()]).toEqual([gold, true]);
});

it('says that the link is lost before the window closes', async () => {
  player.links.lobby!.drop();
  await until(() => textIn('messageSimpleBox'));
  expect([textIn('messageSimpleBox'), isWindowClosed()]).toEqual([
    '与服务器的连接已断开，窗口即将关闭',
    false,
  ]);
  await until(isWindowClosed);
});

it('makes no offer to a player of whose bag and diamonds it hears nothing', async () => {
  openLayer('talkLayer');
  await play();
  await tap(ui('talkLayer').find('scrollView_Label')!.getComponent(List)!.getItemByListId(0)!);
  expect([textIn('messageSimpleBox'), textIn('messageBox2')]).toEqual([
    '语音包请在手机客户端购买和使用',
    undefined,
  ]);
  showPlayerDetail(0);
  await play();
  expect([isSeen('playerInfoNewLayer', 'panel'), isSeen('playerInfoNewLayer', 'propsNode')]).toEqual([
    true,
    false,
  ]);
});

it('knows which cloth is in use before the player has chosen one', () => {
  expect(Hall.HallData.getGameBgId()).toBe(1000);
});

it.each(['btnOK', 'btnClose'])(
  'closes the window of a player who has missed the start, by %s',
  async button => {
    await finishHand();
    clock.advance(70);
    await until(() => textIn('messageBox1'));
    await play();
    expect(isWindowClosed()).toBe(false);
    await tap(ui('messageBox1').find(button)!);
    await until(isWindowClosed);
  },
);
