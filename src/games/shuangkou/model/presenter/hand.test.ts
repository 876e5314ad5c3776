import { beforeEach, describe, expect, it } from 'vitest';
import { enterScene } from '#engine/testing';
import { pfbm } from '#framework/ui/pfbm';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { useCardClient } from '../../client.fixture';
import { deal, hand, hidden, ME, OWN, play, seating } from '../../script.fixture';
import { EndType } from '../gameDefine';
import { GLProtocol as GL } from '../messages/GLProtocol';
import { TableData } from '../table/TableData';
import { shownCut } from './deal';
import { listThrownProps } from './props';

const test = useCardClient();

/** The views that were told an event, each with its arguments. */
const told = (event: string) =>
  test.client.told.filter(([, name]) => name === event).map(([view, , ...args]) => [view, ...args]);

beforeEach(async () => {
  await test.client.enter(ME);
  await test.client.receive(...seating(), ...deal([4, 17]));
  test.client.forget();
});

describe('the deal', () => {
  const cards = new GL.msgPlayerCardsEx({ ucCount: 2, ucCards: [4, 17] });

  it('holds back what the game says until the cards lie, and then the shown card is not acknowledged again', async () => {
    await test.client.receive(
      new GL.msgOpenCard({ ucCardID: 4 }),
      cards,
      hand(OWN, [4, 17]),
      hand(3, hidden(27)),
      new GL.msgPower(),
    );
    await test.client.pass(600);
    expect(test.client.told).toEqual([['dealCardLayer', 'playShuffleAni', expect.any(Function)]]);
    (test.client.told[0][2] as () => void)();
    const calls = test.client.told.filter(([view]) => view !== 'rememberLayer');
    expect(calls.slice(1, 6)).toEqual([
      ['cardPile', 'stopShuffleAni'],
      ['dealCardLayer', 'handCard', 0],
      ['dealCardLayer', 'handCard', 0],
      ['playerPanel', 'setHandCardNum', 1],
      ['dealCardLayer', 'turnOutCard'],
    ]);
    expect(test.client.sent).toEqual([]);
  });

  it('acknowledges a shown card that nothing animates', async () => {
    await test.client.receive(new GL.msgOpenCard({ ucCardID: 4 }));
    await test.client.pass(600);
    expect(test.client.sentOf(GL.msgWaitOpenCard)).toMatchObject([{ sSeat: OWN, bSuccess: true }]);
  });

  it('lets talk through meanwhile', async () => {
    await test.client.receive(cards, new GL.msgQiaoPiHua({ sSeat: 3, sIndex: 2 }), new GL.msgPower());
    expect([told('qiaoPiHua'), told('turnOutCard')]).toEqual([
      [['playerInfo', 1, 3, '老牌手就是有章法']],
      [],
    ]);
  });

  it('makes way for the final board when a vote ends the game', async () => {
    const rounds = new GL.msgBoxRecordList({ nCurRound: 0, nMaxRound: 0 });
    await test.client.receive(cards, new GL.msgGameEnd(), rounds);
    await test.client.pass(1100);
    expect(test.client.toldTo('boxRoomResult')).toEqual([['showResult']]);
  });

  it('shuffles only after the cut', async () => {
    await test.client.receive(new GL.msgMixCardsInfo({ count: 1, seat: [0] }), cards);
    expect(told('playShuffleAni')).toEqual([]);
    (told('playMixCardsAni')[0][1] as () => void)();
    expect(told('playShuffleAni')).toHaveLength(1);
  });

  it.each([
    [[0, 2, 3], 0.9, 2],
    [[0, 3], 0.1, 0],
    [[0, 3], 0.9, 3],
    [[], 0.5, -1],
  ])('of the cuts %j shows one', (cutters, roll, seat) => expect(shownCut(cutters, OWN, roll)).toBe(seat));

  it.each([
    [{ bIsHuanWei: true }, 3, [['playerLayer', true, false]]],
    [{ bIsHuanWei: false }, OWN, [['playerLayer', false, false]]],
    [{ bIsHuanWei: true, bIsSwapSeatEnd: true }, OWN, []],
  ])('swaps on %o', async (swap, ownSeat, calls) => {
    await test.client.receive(new GL.msgSwapSeat({ ucnowseat: OWN, ucotherseat: 3, ...swap }));
    expect([TableData.getSelfSeat(), TableData.getHandCards(0), told('swapSeat')]).toEqual([
      ownSeat,
      [4, 17],
      calls,
    ]);
  });
});

describe('the play', () => {
  it('shows clock, turn, play and pass at the local seats', async () => {
    await test.client.receive(
      new GL.msgClock({ nSeat: 1 }),
      new GL.msgClock({ nSeat: 3, nTimeTotal: 15 }),
      new GL.msgPower({ sPowerSeat: 3 }),
      play(3, [9]),
      play(0, []),
    );
    expect(test.client.toldTo('playerInfo')).toMatchObject([
      ['clock', 1, { nTimeTotal: 15 }],
      ['clock', -1],
      ['clock', -1],
    ]);
    expect(test.client.toldTo('dealCardLayer')).toEqual([
      ['turnOutCard'],
      ['checkHandCards'],
      ['outCards', 1],
      ['pass', 2],
    ]);
    expect(test.client.toldTo('playerPanel')).toEqual([
      ['setHandCardNum', 1],
      ['pass', 1, false],
      ['pass', 2],
    ]);
    expect(told('updateOutRecord')).toEqual([
      ['rememberLayer', 1, [[9]]],
      ['rememberLayer', 2, [[]]],
    ]);
  });

  const goOut = [play(OWN, [4, 17]), new GL.msgWinOrder({ ucSeat: OWN, ucOrder: 0 })];

  it.each([
    ['come after the player is out first', [...goOut, hand(0, [5])], true],
    ['were open before he is out', [hand(0, [5]), ...goOut], true],
    ['come before he learns that his own are gone', [goOut[1], hand(0, [5]), hand(OWN, [])], true],
    ['are open while he plays', [hand(0, [5])], false],
    ['are still hidden when he is out', goOut, false],
  ])("lays out the partner's cards or not when they %s", async (_, messages, shown) => {
    await test.client.receive(...messages);
    expect(TableData.getShowTeamCard()).toBe(shown);
    if (shown) expect(told('handCard').at(-1)).toEqual(['dealCardLayer', 2]);
  });

  it('ends an auto-play that has only just begun', async () => {
    const trust = (bTrust: boolean) => new GL.msgTrust({ sTrustSeat: OWN, bTrust });
    await test.client.receive(trust(true), trust(false));
    await test.client.pass(50);
    expect(pfbm.isShow('trustLayer')).toBe(false);
    await test.client.receive(trust(true));
    expect([pfbm.isShow('trustLayer'), test.client.toldTo('trustLayer').at(-1)]).toEqual([
      true,
      ['playBotAni'],
    ]);
  });

  it.each([
    [
      'client_param=[[propsid=120267;addcharm=2;propId=120267;toSeat=0;]];',
      [['aniLayer', 1, 2, { propId: 120267, charm: 2 }]],
    ],
    ['client_param=[[propsid=120265;propId=120267;toSeat=0;]];', []],
    ['garbage', []],
  ])('throws a prop for %s', async (info, calls) => {
    await test.client.receive(new GL.msgPlayerUseProps({ seat: 3, info }));
    expect(told('playPropAni')).toEqual(calls);
    expect(test.client.sentOf(ToolProtocol.ReqNewPlayerPropsData)).toHaveLength(calls.length);
  });

  it('knows how many of them the player has', async () => {
    await test.client.receive(
      new ToolProtocol.RespNewPlayerPropsData({ prop_info: [{ props_id: 120267, props_count: 3 }] }),
    );
    const counts = () => [120267, 120265].map(id => TableData.getPropById(id)?.count);
    expect(counts()).toEqual([3, 0]);
    // At the next table he would pay for one that he has, until the answer comes.
    listThrownProps();
    expect(counts()).toEqual([3, 0]);
  });
});

describe('the end', () => {
  const end = (sEndType: number = EndType.EndType_ShuangKou) =>
    new GL.msgWinLost({ sEndType, iScore: [1, -1, 1, -1] });

  it('opens the result after a pause, with the marks of the seats', async () => {
    await test.client.receive(new GL.msgResultYxbd({ nYXBD: [1, 0, 0, 0] }), end());
    await test.client.pass(1400);
    expect(pfbm.isShow('resultLayerNew')).toBe(false);
    await test.client.pass(200);
    expect(test.client.toldTo('resultLayerNew')).toEqual([['showResult'], ['showResultSpr', 2, true]]);
    // The mark outlives the removal of a winner who is still too poor.
    await test.client.receive(new GL.msgKickReason({ nSeat: 0, nReason: 2 }));
    expect([
      pfbm.isShow('resultLayerNew'),
      TableData.getResultFlag(2),
      TableData.winLostResult.iScore,
    ]).toEqual([true, 1, [1, -1, 1, -1]]);
  });

  it('opens none over a new hand', async () => {
    await test.client.receive(end(), ...deal([5]));
    await test.client.pass(2000);
    expect(told('showResult')).toEqual([]);
  });

  it('leaves no timer behind the scene', async () => {
    await test.client.receive(end(), new GL.msgOpenCard());
    enterScene('hall');
    await test.client.pass(3000);
    expect(test.client.sent).toEqual([]);
  });

  it.each([
    [
      EndType.EndType_ShuangKou,
      [
        [3, 2],
        [1, 3],
        [2, 0],
        [0, 1],
      ],
    ],
    [
      EndType.EndType_TaoPao,
      [
        [2, 0],
        [0, 1],
      ],
    ],
  ])('of kind %i gives the places', async (kind, places) => {
    await test.client.receive(
      ...[0, OWN].map((ucSeat, ucOrder) => new GL.msgWinOrder({ ucSeat, ucOrder })),
      end(kind),
    );
    await test.client.pass(200);
    expect(told('winOrder').map(call => call.slice(1, 3))).toEqual(places);
  });

  it('marks a penalised seat once, though it is also removed', async () => {
    await test.client.receive(
      new GL.msgTrustPunishment({ nCount: 2, seats: [3, 0], nPunishment: [0, -50, 0, 50] }),
      new GL.msgKickReason({ nSeat: 3, nReason: 2 }),
    );
    expect(test.client.toldTo('playerScorePanel')).toEqual([['showResultSpr', 1, true]]);
    expect([TableData.getTrustPunishment(1), TableData.getTrustChastise(2)]).toEqual([-50, 0]);
  });

  it.each([
    [0, 0, []],
    [1, 0, [2]],
    [2, -1, [-1]],
    [3, 0, [1]],
    [5, 0, []],
  ])('takes the own removal for reason %i', async (nReason, flag, kinds) => {
    await test.client.receive(new GL.msgKickReason({ nSeat: OWN, nReason }));
    expect([TableData.getResultFlag(0), told('checkEndGame').map(([, kind]) => kind)]).toEqual([flag, kinds]);
  });
});
