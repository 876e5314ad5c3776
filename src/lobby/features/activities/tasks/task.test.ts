import { expect, it, vi } from 'vitest';
import { UIEmit } from '#framework/uibus/uiEmit';
import { exchange } from '#lobby/base/purchase/index';
import { openFeature } from '#lobby/base/screens/openFeature';
import { readAwards } from '#lobby/base/tasks/taskAwards';
import { isOpen, play, press, textsIn, until, useLobby } from '#lobby/lobby.fixture';
import { UserData } from '#session/userData';
import Task from './TaskScreen';
import { readList, taskController, taskData } from './taskController';

const lobby = useLobby({ Task });

async function open(): Promise<void> {
  taskController.getTaskListInfo(0, () => openFeature('Task'));
  await until(() => isOpen('Task'));
  await play();
}

it('pays a finished task, marks it, and tells the lobby that nothing waits', async () => {
  const { player, world } = lobby;
  const before = player.gold;
  const told = vi.spyOn(UIEmit, 'emit');
  world.notices.orderDelivered.tell({ player, goodsId: 1, yuan: 6, paidWith: 'money' });
  await open();
  expect(textsIn('Task')).not.toContain('休闲游戏完成1局');
  await press('Task', '领取');
  await until(() => Number(UserData.sr) === before + 12_000);
  expect(lobby.awards).toEqual([{ gold: 12_000 }]);
  expect(textsIn('Task')).toContain('已领取');
  expect(told).toHaveBeenCalledWith('hallBottom', 'updateTaskRedPoint', 0);
});

it.each([
  ['counts a prop that is bought for gold as a purchase', 1, 1],
  ['counts no purchase that is refused', 9999, 0],
])('%s', async (_, count, waiting) => {
  const TEA = 17;
  const counted = vi.fn();
  exchange(TEA, { count });
  await play();
  taskController.getTaskListInfo(1, (_, data) => counted(data?.red));
  await until(() => counted.mock.calls.length);
  expect(counted).toHaveBeenCalledWith(waiting);
});

it('can be claimed as soon as he has bought something for gold in the shop on top of it', async () => {
  await open();
  expect(textsIn('Task')).not.toContain('领取');
  exchange(17);
  await until(() => textsIn('Task').includes('领取'));
});

it('changes nothing when the service refuses', async () => {
  await open();
  taskData.tasks[0].status = 0;
  await press('Task', 'btnClose');
  openFeature('Task');
  await press('Task', '领取');
  expect(textsIn('messageSimpleBox')).toContain('任务还未完成');
  expect([lobby.awards, taskData.tasks[0].status, isOpen('waitingLayer')]).toEqual([[], 0, false]);
});

it('reads awards from a list or its text, and drops what it cannot use', () => {
  const read = readAwards('gold', 'prop');
  const list = [
    { type: 'gold', params: '500,7,42108' },
    { type: 'prop', params: '2,130042,7,42108' },
    { type: 'prop', params: '' },
    { type: 'yb', params: '5' },
  ];
  const awards = [
    { type: 'gold', count: 500, propid: 0 },
    { type: 'prop', count: 2, propid: 130042 },
  ];
  expect([list, JSON.stringify(list), '{broken', null].map(read)).toEqual([awards, awards, [], []]);
  const { task } = readList({ task: [{ awardsStr: JSON.stringify(list) }, { awards: list, awardsStr: '' }] });
  expect(task?.map(one => one.awards)).toEqual([awards, awards]);
});
