import { expect, it } from 'vitest';
import { firstSlotAt, goalAfter, milestoneAfter, milestoneAt } from './page/milestone';
import { weeklyTasksOf } from './page/taskWays';
import { Privilege, readPage } from './records';
import { hasClaimable, rewardsAhead } from './rewards';
import { showcaseText, slotText, totalsText } from './texts';

const plain = (text: string): string => text.replace(/<.*?>/g, '');

it.each([
  [2, 10, 10],
  [15, 30, 20],
  [47, 50, 50],
])('at level %i pins level %i, and shows level %i beside the tasks', (level, pinned, goal) =>
  expect([milestoneAt(firstSlotAt(level)), goalAfter(level)]).toEqual([pinned, goal]),
);

it.each([
  [15, 16, 30],
  [15, 14, 20],
  [14, 15, undefined],
  [16, 15, undefined],
  [3, 28, 40],
])('from slot %i to %i pins %s', (from, to, level) => expect(milestoneAfter(from, to)).toBe(level));

it.each([
  [120391, 1094, '1094天', '断桥残雪头像框1094天', '专属头像框(1094)'],
  [120391, 1095, '永久', '断桥残雪头像框永久', '专属头像框(1095)'],
  [120391, 1096, '永久', '断桥残雪头像框永久', '专属头像框(永久)'],
  [120350, 2, '2张', '翻倍卡x2', '翻倍卡x2'],
  [999, 20_000, '2万', '金币x2万', '金币x2万'],
])('writes prop %i x %i', (propid, propnum, ...texts) => {
  const reward = { propid, propnum };
  expect([slotText(reward), showcaseText(reward), totalsText([reward])].map(plain)).toEqual(texts);
});

it.each([
  [Privilege.none, 2, { 998: 2, 999: 50 }],
  [Privilege.normal, 2, { 120350: 3, 998: 2, 999: 350 }],
  [Privilege.normal, 1, { 120350: 3, 999: 350 }],
])('with pass %i, %i further levels bring %j', (privilege, levels, rewards) => {
  const base = (propid: number, propnum: number) => ({ base: { propid, propnum } });
  const premium = { propid1: 999, propnum1: 300, propid2: 120350, propnum2: 3 };
  const awards = { 4: base(999, 7), 5: { ...base(999, 50), premium }, 6: base(998, 2), 7: base(998, 7) };
  const listed = rewardsAhead(readPage({ user_lv: 4, privilege, awards }), levels);
  expect(Object.fromEntries(listed.map(({ propid, propnum }) => [propid, propnum]))).toEqual(rewards);
});

it('offers no one-key claim for base rewards without a type', () => {
  const offered = (type: string) => hasClaimable(readPage({ awards: { 1: { base: { status: 1, type } } } }));
  expect([offered(''), offered('prop')]).toEqual([false, true]);
});

it('leaves out the tasks of games that the lobby lacks', () => {
  const tasks_week = ['PlayCount', 'GqPlayCount', 'WTBPlayCount', 'Unknown'].map(type => ({ type }));
  const listed = weeklyTasksOf(readPage({ tasks_week }), game => game === 42092);
  expect(listed.map(({ type }) => type)).toEqual(['PlayCount', 'GqPlayCount', 'Unknown']);
});
