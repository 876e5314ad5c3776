import { expect, it } from 'vitest';
import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import { ALL_SEATS } from '../../model/config/seats';
import { QVLProtocol2 as ML } from '../../model/messages/QVLProtocol2';
import { openTotals } from '../../model/presenter/totals';
import { table } from '../../model/table/table';
import { textsIn, useSeatedTable } from '../seated.fixture';
import { receive } from '../table.fixture';
import { games, PRIVATE_RULE } from './privateRoom.fixture';
import { invitation, ruleGroups } from './ruleWords';

const { pass, press } = useSeatedTable();

const FOR_POINTS = {
  ...PRIVATE_RULE,
  nRound: 0,
  nInitScore: 50,
  nBankFrom: 0,
  nHuType: 0,
  nPungBuSuanTan: 1,
  nTrust: 0,
};

it.each([
  [
    PRIVATE_RULE,
    '8局 翻财神 笃二老庄 自摸胡 三摊承包 碰算摊 可托管',
    '8局、翻财神、笃二老庄、三摊承包、碰算摊、可托管',
  ],
  [FOR_POINTS, '50片 翻财神 庄闲放铳(庄3) 三摊承包 不可托管', '50片、翻财神、三摊承包、不可托管'],
])('puts rule %# into words', (rule, chips, shared) => {
  expect(ruleGroups(rule).flatMap(({ words }) => words)).toEqual(chips.split(' '));
  expect(invitation(rule)).toBe(`房间号：040072418，玩法：${shared}`);
});

it('keeps the open flow table up to date, with empty lines for the hands to come', async () => {
  receive(PRIVATE_RULE, games(1, 4));
  await press('flowBtn');
  receive(games(2, 4));
  await pass(50);
  expect(textsIn('wlRecord', 'content').join(' ')).toBe('1 -4 -4 12 -4 2 -8 10 -1 -1 3 4');
  expect(textsIn('totalItem')).toEqual(['总计', '-12', '6', '11', '-5']);
});

it('names all who share the top of the totals', async () => {
  receive(PRIVATE_RULE, new ML.msgStartGame({ nFlag: 1 }), games(3, 3));
  table.room.gameTimeInfo!.GameTimeInfo[2].nScore = [12, 5, 0, -17];
  openTotals();
  await pass(50);
  const winners = ALL_SEATS.filter(seat => textsIn(`playerHeads_${seat}`).includes('大赢家'));
  expect(winners).toEqual([1, 2]);
});

it.each([
  [1, true],
  [0, false],
])('offers another game where one can begin (%i)', async (nBtns, isOffered) => {
  receive(PRIVATE_RULE, new FW.msgShowBtn({ nBtns }), games(3, 3));
  openTotals();
  await pass(50);
  expect(textsIn('totalResult').includes('继续游戏')).toBe(isOffered);
});

it('lists the hands played where no number was agreed', async () => {
  receive(PRIVATE_RULE, games(1, 0));
  await press('flowBtn');
  expect(textsIn('wlRecord', 'content').join(' ')).toBe('1 -4 -4 12 -4');
});
