import { bundles } from 'virtual:bundles';
import { expect, it, vi } from 'vitest';
import { Button, Label, localStore, type Node, type Prefab, RichText } from '#engine';
import { canvas, testBundle } from '#engine/testing';
import { DAY, DAY_MS } from '#framework/format/times';
import { outsideName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { Closable } from '#framework/views/closable';
import { UserData } from '#session/userData';
import { reliefOf } from '../../practice/features/activities/rescue/relief';
import { actsOf } from '../../practice/features/activities/servers.fixture';
import { setEntrant } from '../../practice/features/contests/prizeMatch/match';
import { attemptsOf } from '../../practice/features/profile/aiHead/studio';
import { week } from '../../practice/features/shop/cards/plans';
import { couponsOf } from '../../practice/gateway/goods/coupons';
import { goodsWithId } from '../../practice/gateway/goods/sell';
import { propsOf } from '../../practice/gateway/props';
import { HallData } from './base/data/hallData';
import { DressType } from './base/props/catalogue/prop';
import { lobbyAwardController } from './base/requests/lobbyAwardController';
import { openFeature } from './base/screens/openFeature';
import { huiKuiActController } from './features/activities/feedback/huiKuiActController';
import { shakeActController } from './features/activities/shake/shakeActController';
import { taskController } from './features/activities/tasks/taskController';
import { daJiangSaiServerController } from './features/contests/prizeMatch/daJiangSaiServerController';
import { monthCardController } from './features/shop/cards/monthCardController';
import { play, press, tap, textsIn, ui, useLobby } from './lobby.fixture';
import ownLobby from './shell/scene/HallDVSKScreen';
import collectionLobby from './shell/scene/HallScreen';

const [hall, login] = await Promise.all([bundles.hall(), bundles.loadingUI()]);
const lobby = useLobby({}, () => {
  // A week and a month end with this day, too.
  vi.setSystemTime(new Date(2025, 7, 31, 23, 59, 30));
  return {};
});
/** Over midnight, and until the answers are there. */
const OVER_MIDNIGHT = 60_000;

async function comeAs(account: string): Promise<ReturnType<typeof actsOf>> {
  await lobby.switchTo(account);
  testBundle('loadingUI', login.entries);
  testBundle('hall', hall.entries);
  pfbm.findPrefabName();
  localStore.setItem(`TreasureGuideView_Show_${UserData.numid}`, 'true');
  return actsOf(lobby.player);
}

/** They come and go by themselves. */
const MOVING = ['leaving', 'coming', 'tip', 'hand', 'runHorse'];

/** What can be seen and tapped, but for the seconds of the clocks. */
function lookOf(node: Node, path = ''): string[] {
  if (!node.active || MOVING.includes(node.name)) return [];
  const here = `${path}/${node.name}`;
  const text = (node.getComponent(Label) ?? node.getComponent(RichText))?.text ?? '';
  const isLocked = node.getComponent(Button)?.interactable === false;
  const look = `${here} ${text.replace(/\d+秒|:\d\d$/, '')}${isLocked ? ' (locked)' : ''}`;
  return [look, ...node.children.flatMap(child => lookOf(child, here))];
}

interface DailyScreen {
  /** What he has had of the day before he opens it. */
  had(acts: ReturnType<typeof actsOf>): unknown;
  open?(): unknown;
  /** The start of his account's name. */
  account?: string;
}

const buy = (id: number): void => goodsWithId(id)?.bought?.(lobby.player, {});

const screens: Record<string, DailyScreen> = {
  aiHead: { had: () => (attemptsOf(lobby.player).left = 0) },
  dailySignIn: { had: ({ ask }) => ask('POST /api/710', { type: 1 }) },
  daJiangSai: {
    // The lobby's question for his record has the servers tell him of the next match.
    had: () => daJiangSaiServerController.reqDaJiangSai(),
  },
  daySaleCharge: { had: () => buy(3201) },
  fuLiLayer: {
    had({ ask, script }) {
      ask('POST /api/710', { type: 1 });
      script(7755, { awardType: 1, reqType: 'getAward' });
    },
  },
  hourLoginAward: { had: ({ script }) => script(7815, { cmdid: 2, tag: 2 }) },
  huiKuiAct: {
    had({ play, ask }) {
      play(3, { bombs: { 4: 1, 5: 1, 7: 1 } });
      ask('GET /y22/q2/fb/dtb/ra', { awardid: 0, receiveType: 'onekey' });
    },
    async open() {
      huiKuiActController.getAllActInfo();
      await play();
      openFeature('huiKuiAct');
      await press('huiKuiAct', '任务有礼');
    },
  },
  monthCardLayer: {
    had({ ask }) {
      propsOf(lobby.player).dresses[week.prop] = { end: Date.now() / 1000 + 5 * DAY };
      ask('POST /api/722', { type: 'week' });
    },
    open: () => monthCardController.getActivePageInfo(1, () => openFeature('monthCardLayer')),
  },
  natureBackTask: {
    account: 'back',
    had({ play, script }) {
      script(7833, { cmdid: 2 });
      play(3);
      script(7833, { cmdid: 4, taskid: 1 });
    },
    async open() {
      openFeature('natureBackTask');
      await press('natureBackTask', '对局任务');
    },
  },
  NewPlayerAward: {
    account: 'new',
    had({ ask }) {
      ask('POST /api/702');
      ask('POST /api/703', { sort: 1, id: 1 });
    },
  },
  playAwardLayer: { had: () => buy(1829) },
  rivEvivEdavLayer: { had: ({ ask }) => ask('GET /202209/skksl/sign') },
  shakeLayer: {
    had: ({ ask }) => ask('POST /api/697'),
    open: () => shakeActController.getActInfo(() => openFeature('shakeLayer')),
  },
  StoreLayer: {
    had({ script }) {
      script(7803, { reqType: 'getAward' });
      buy(3102);
    },
    open: () => openFeature('StoreLayer').callFun('onInitData', { type: 'tehui' }),
  },
  Store_Coupon_Bg: {
    had: () => (couponsOf(lobby.player)[0].end = Date.now() / 1000),
    open: () => openFeature('Store_Coupon_Bg'),
  },
  Task: {
    had({ play, ask }) {
      play(3);
      ask('POST /skdailytask/gettaskawards', { index: 1 });
    },
    open: () => taskController.getTaskListInfo(0, () => openFeature('Task')),
  },
  TreasureView: {
    had: ({ ask }) => ask('POST /202211/sktb/gettaskaward', { id: 1 }),
    async open() {
      openFeature('TreasureView');
      await play(2000);
      await press('TreasureView', 'tab1');
    },
  },
  VideoAwardLayer: { had: ({ script }) => script(7755, { awardType: 1, reqType: 'getAward' }) },
  vipInfo: { had: ({ script }) => script(7760, { reqType: 'setDayAwardInfo' }) },
  xinRenBuZhu: {
    account: 'newbroke',
    had: ({ script }) => script(7851, { cmdid: 'reqXinRenBuZhuAward', reqType: 0 }),
    open: () => lobbyAwardController.onReqXinRenBuzhuInfo(undefined, () => openFeature('xinRenBuZhu')),
  },
};

it.each(Object.entries(screens))(
  '"%s" shows the new day as if it had just been opened',
  async (screen, row) => {
    const { had, open = () => openFeature(outsideName(screen)), account = 'anna' } = row;
    had(await comeAs(account));
    const look = async () => {
      await open();
      await play(3000);
      await tap('awardBox', 'btnTake');
      return lookOf(ui(screen));
    };
    const yesterday = await look();
    await play(OVER_MIDNIGHT);
    const today = lookOf(ui(screen));
    pfbm.instance(outsideName(screen))?.getComponent(Closable)?.close();
    await play();
    expect(today).toEqual(await look());
    expect(today).not.toEqual(yesterday);
  },
);

const lobbies = { own: ownLobby, collection: collectionLobby } as object as Record<string, Prefab>;

it.each(['anna', 'back', 'new'].flatMap(account => Object.keys(lobbies).map(edition => [edition, account])))(
  'so does the lobby of edition "%s", to player "%s"',
  async (edition, account) => {
    const { ask, script, play: playHands } = await comeAs(account);
    playHands(3);
    for (let i = 0; i < 4; i++) ask('POST /api/697');
    script(7760, { reqType: 'getInfo', getAward: 1 });
    script(7803, { reqType: 'getAward' });
    script(7815, { cmdid: 2, tag: 2 });
    script(7833, { cmdid: 2 });
    reliefOf(lobby.player).curCount = 3;
    // The prize comes by mail.
    setEntrant(lobby.player, { signtimes: 1, gamenum: 1, count: 1_000_000, best: 0 });
    const { dresses, worn } = propsOf(lobby.player);
    dresses[worn[DressType.headFrame]].end = new Date(2025, 8, 1).getTime() / 1000;

    const look = (scene: Node) => [...lookOf(scene), `${HallData.getBrokenApplyCount()} reliefs`];
    const begin = async () => {
      // The dots that it has once a day are new.
      localStore.clear();
      const scene = lobbies[edition].build();
      canvas().addChild(scene);
      await play(3000);
      return scene;
    };
    const scene = await begin();
    const yesterday = look(scene);
    await play(OVER_MIDNIGHT);
    const today = look(scene);
    scene.destroy();
    await play();
    expect(today).toEqual(look(await begin()));
    expect(today).not.toEqual(yesterday);
  },
);

it('asks by the next link where the old one has died while the page slept', async () => {
  const { script } = await comeAs('anna');
  script(7755, { awardType: 1, reqType: 'getAward' });
  openFeature('VideoAwardLayer');
  await play(3000);
  lobby.world.intercept = () => true;
  vi.setSystemTime(Date.now() + DAY_MS / 2);
  // So long the client takes to find that out, and by then the new day has been noticed.
  await play(12_000);
  lobby.world.intercept = () => false;
  lobby.player.links.lobby?.drop();
  await play(15_000);
  expect(textsIn('VideoAwardLayer').join()).toContain('> 3 <');
});

it('asks when the servers have the new day, also by a clock that is some seconds fast', async () => {
  const { script } = await comeAs('anna');
  script(7755, { awardType: 1, reqType: 'getAward' });
  openFeature('VideoAwardLayer');
  await play(3000);
  Object.assign(lobby.world.clock, { ahead: -20 });
  await play(70_000);
  expect(textsIn('VideoAwardLayer').join()).toContain('> 3 <');
});
