import { beforeEach, describe, expect, it, vi } from 'vitest';
import { UserData } from '#session/userData';
import { hidden, ME, numidAt, play, playerData } from '../../script.fixture';
import { Deal } from './Deal';
import { PlayerData } from './PlayerData';
import { SEATS } from './Seating';
import { setOutCard } from './seatCards';
import { TableData } from './TableData';
import { resetRoom, setHandCards, setSwapSeat, table } from './table';

beforeEach(() => resetRoom());

function sit(own: number, order = SEATS): void {
  for (const seat of order) table.seating.setPlayerData(playerData(seat), seat === own);
}

/** For each local seat, the server seat on which its player first sat. */
const drawn = () => SEATS.map(seat => TableData.getPlayerByLocalSeat(seat).numid - numidAt(0));

describe('the seats', () => {
  it('are drawn from the own one, whenever its record comes and whatever the last table left', () => {
    sit(1);
    resetRoom();
    sit(2, [0, 1, 3, 2]);
    expect(drawn()).toEqual([2, 3, 0, 1]);
    expect(SEATS.map(seat => TableData.getPlayerByLocalSeat(seat).localSeat)).toEqual(SEATS);
  });

  it('find the player of seat 0 behind an empty one', () => {
    sit(2, [2, 0]);
    expect([TableData.getPlayerBySeat(0)?.numid, TableData.getPlayerBySeat(3)]).toEqual([
      numidAt(0),
      undefined,
    ]);
  });

  it.each([
    [1, 2, [0, 2, 1, 3]],
    [0, 1, [0, 2, 3, 1]],
  ])('%i and %i are swapped with cards and dress', (a, b, after) => {
    sit(0);
    for (const seat of SEATS) {
      setHandCards(seat, [seat + 1]);
      table.seating.at(seat).cardBackType = seat;
    }
    setSwapSeat(a, b);
    expect([drawn(), TableData.swapSeatInfo, SEATS.map(TableData.getPlayerCardType)]).toEqual([
      after,
      after,
      after,
    ]);
    expect(SEATS.flatMap(TableData.getHandCards)).toEqual(after.map(seat => seat + 1));
    expect(TableData.getResultPlayer()[a]).toMatchObject({ numid: numidAt(b), sitorder: a });
  });

  it('are not swapped with an empty one', () => {
    sit(0, [0, 1]);
    setSwapSeat(1, 2);
    expect([TableData.getPlayerBySeat(1)?.numid, TableData.swapSeatInfo]).toEqual([numidAt(1), []]);
  });

  it('keep what a new record does not bring for the own player alone', () => {
    sit(0);
    for (const player of table.seating.players) player.setInitExp(5);
    sit(0);
    expect(table.seating.players.map(player => player.getInitExp())).toEqual([5, null, null, null]);
  });

  it("find their players in a record's lists", () => {
    Object.assign(UserData, ME);
    sit(2, [2, 3, 0]);
    const record = { numid: [100, 103, 102], areaid: [11] };
    expect(SEATS.map(seat => TableData.getLocalByFupanSeat(seat, record))).toEqual([2, 1, null, null]);
  });
});

it.each([
  ['', '未知'],
  ['一二三四五', '一二三四五'],
  ['一二三四五六', '一二三四...'],
  ['a一二三四五', 'a一二三四...'],
])('shows the nickname "%s" as "%s"', (nickname, shortName) => {
  expect(Object.assign(new PlayerData(), { nickname }).shortName).toBe(shortName);
});

describe('a play', () => {
  const lay = (cards: number[]) => setOutCard(table.seating.at(0).cards, play(0, cards));

  it('shortens a hidden hand', () => {
    setHandCards(0, hidden(27));
    lay([1, 2, 3, 4]);
    lay([]);
    expect([TableData.getLastCardNum(0), TableData.isShowCard(0)]).toEqual([23, false]);
    expect([TableData.getGroupOutCard(0), TableData.getAllOutCard()]).toEqual([
      [[1, 2, 3, 4], []],
      [1, 2, 3, 4],
    ]);
  });

  it.each([
    ['one copy of each card', [], [9, 5]],
    ["what the server's copy of the hand lacks", [3, 9], [3, 9]],
  ])('takes %s', (_, checkHandCards, left) => {
    setHandCards(0, [5, 9, 5]);
    table.seating.at(0).cards.checkHandCards = checkHandCards;
    lay([5]);
    expect(TableData.getHandCards(0)).toEqual(left);
  });
});

it.each([
  [{}, '炸弹翻倍,炸弹贡献'],
  [{ nGameMode: 3, nDivided: 10, nBombMultiType: 2, nBombGongType: 2 }, 'Fenka,10张分'],
  [
    { nGameMode: 0, nBombGongType: 2, nSwapSeat: 1, nOpenCards: 1, nNoShuffleCards: 1, nPlayTimeLimit: 1 },
    'Mesrin,炸弹翻倍,换搭档,双明,不洗牌,出牌限制',
  ],
])('words the rules %o', (rules, text) => {
  table.room.gameConfig = rules;
  expect(TableData.getRuleString()).toBe(text);
});

it('lets out all that a deal has held back, though one part fails, and holds on when another deal begins', () => {
  const errors = vi.spyOn(console, 'error').mockReturnValue();
  const done: string[] = [];
  const deal = new Deal();
  deal.begin(() => done.push('dealt'));
  deal.take(() => {
    throw new Error('damaged');
  });
  deal.take(() => deal.begin(() => done.push('dealt again')));
  deal.take(() => done.push('turn'));
  deal.end();
  expect([done, errors.mock.calls.length]).toEqual([['dealt'], 1]);
  deal.end();
  expect(done).toEqual(['dealt', 'dealt again', 'turn']);
});
