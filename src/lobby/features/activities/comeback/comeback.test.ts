import { beforeEach, expect, it, vi } from 'vitest';
import { UIEmit } from '#framework/uibus/uiEmit';
import { setGameListConfig } from '#lobby/base/data/gameList';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { exchange, TOO_FAST } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { openFeature } from '#lobby/base/screens/openFeature';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { isOpen, play, press, textIn, textsIn, until, useLobby } from '#lobby/lobby.fixture';
import { ImManager } from '#session/im/imModuleIndex';
import { UserData } from '#session/userData';
import natureBackGift from './NatureBackGiftScreen';
import natureBackTask from './NatureBackTaskScreen';
import { askComeback, claimComeback, readTaskInfo } from './replies';
import { facesOf } from './taskFaces';
import { Command } from './wire';

const [GIFT, TASKS] = ['natureBackGift', 'natureBackTask'] as const;
const lobby = useLobby({ natureBackGift, natureBackTask }, () => ({ options: { popups: true } }));

beforeEach(() => {
  Object.assign(lobby.player, { account: 'back1' });
  setGameListConfig([{ gameid: 42038 }]);
});

async function openLetter(): Promise<void> {
  openFeature(GIFT);
  await play();
  await until(() => textsIn(GIFT).includes('一别30天，甚是想念'));
  await play();
  await press(GIFT, '轻触拆开信封');
  await play();
}

async function takeReward(): Promise<void> {
  await until(() => isOpen('awardBox'));
  await play(1500);
  await press('awardBox', '开心收下');
  await play(1500);
}

it('hands over from the letter to the tasks, whose awards are paid', async () => {
  await openLetter();
  await press(GIFT, '领取');
  await takeReward();
  expect([isOpen(GIFT), isOpen(TASKS)]).toEqual([false, true]);

  const pushed = vi.fn();
  ImManager.getInstance('im').follow({ className: 'test' }, { IM_Task_Red_Poing: pushed });
  exchange(17);
  await play(1000);
  await press(TASKS, '对局任务');
  expect(pushed.mock.calls).toEqual([[{ activeid: 1, redcnt: 1 }]]);
  expect(textsIn(TASKS).join()).toMatch(/^(?!.*麻将).*双扣金币场获胜2局/);
  await press(TASKS, '充值任务');
  await press(TASKS, 'claim');
  await takeReward();
  expect(lobby.awards).toEqual([
    { gold: 20_000, 120268: 5, 120267: 5 },
    { gold: 20_000, 120267: 5 },
  ]);
  expect(Number(UserData.sr)).toBe(lobby.player.gold);
});

it('shows the letter that has called it, when its own question is lost', async () => {
  askComeback(Command.info);
  await play();
  vi.spyOn(lobbyAwardController, 'onReqLobbyAward').mockImplementationOnce(() => {});
  await openLetter();
  await press(GIFT, '领取');
  await takeReward();
  expect([isOpen(GIFT), isOpen(TASKS)]).toEqual([false, true]);
});

it('lets the popups go on after a refused gift', async () => {
  const goOn = vi.spyOn(lobbyPopUpController, 'continuePop');
  await openLetter();
  Object.assign(lobby.player, { account: 'anna' });
  await press(GIFT, '领取');
  expect([isOpen(GIFT), goOn.mock.calls.length, lobby.awards]).toEqual([false, 1, []]);
});

it.each([
  [42038, [[{ gameid: 42038 }]], 0],
  [42108, [], 1],
])(
  'leads from a task of game %i to that game, or else to the first good room',
  async (gameid, jumps, starts) => {
    const jump = vi.spyOn(lobbyToolUtil, 'jumpOtherLayer').mockReturnValue(true);
    const emit = vi.spyOn(UIEmit, 'emit');
    openFeature(TASKS);
    await play();
    const task = [{ name: '对局3局', type: 3, status: -1, gameid }];
    lobbyAwardController.HandleMsg('respSkNatureBack_getTaskInfo', { flag: 1, task });
    await press(TASKS, '对局任务');
    await press(TASKS, 'go');
    expect(jump.mock.calls).toEqual(jumps);
    expect(emit.mock.calls.filter(([, method]) => String(method) === 'quickStartGame')).toHaveLength(starts);
  },
);

it('sells the pack when it is known, and three times at most', async () => {
  openFeature(TASKS);
  await play();
  await press(TASKS, 'btnBuy');
  expect(textIn('messageBox1')).toBe(TOO_FAST);
  await press('messageBox1', '确定');

  claimComeback(Command.takeGift);
  await takeReward();
  askComeback(Command.tasks);
  await until(() => textsIn(TASKS).includes('原价:18元'));
  for (let bought = 0; bought < 3; bought++) {
    await press(TASKS, '6元');
    await takeReward();
  }
  expect([lobby.orders.length, textsIn(TASKS)]).toEqual([3, expect.arrayContaining(['已售罄'])]);
});

it.each([
  [90_000, ['e claim', 'c claim', 'd go', 'a 明日再来', 'b 未达成', 'f 已完成']],
  [86_400, ['e claim', 'c claim', 'd go', 'a 已完成', 'b 未达成', 'f 已完成']],
])('orders and words the rows with %i seconds left', (leftTime, rows) => {
  const told = { a: [3, 1], b: [15, -1], c: [3, 0], d: [3, -1], e: [15, 0], f: [15, 1] };
  const { task } = readTaskInfo({
    task: Object.entries(told).map(([name, [type, status]]) => ({ name, type, status })),
  });
  expect(facesOf(task, leftTime).map(({ title, caption, state }) => `${title} ${caption ?? state}`)).toEqual(
    rows,
  );
});
