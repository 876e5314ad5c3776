import { describe, expect, it } from 'vitest';
import { useMahjongClient } from '#games/mahjong/client.fixture';
import { gameController2 } from '#games/mahjong/model/controllers/gameController2';
import { GLProtocol2 as GL, HU_ET } from '#games/mahjong/model/messages/GLProtocol2';
import { QVLProtocol2 as ML } from '#games/mahjong/model/messages/QVLProtocol2';
import { TableData2 } from '#games/mahjong/model/table/TableData2';
import { ENUM_ACTION_POWER as Power, ENUM_GAME_STEP as Step } from '#games/mahjong/model/tiles/Constants';
import { ENUM_MS_VALUE } from '#games/mahjong/model/tiles/tiles';
import { tiles } from '#games/mahjong/model/tiles/tiles.fixture';
import type { Message } from '#net/messages/Message';
import { fixDeal } from './fixDeal.fixture';
import { endOfHand, expectAllTiles, expectMirror, messagesIn, watchReplay } from './mirror.fixture';
import { fanStories, playStories, type Story } from './rules/fixedHands.fixture';
import { type Seated, sitDown } from './seated.fixture';

const test = useMahjongClient();

const namesOf = (messages: Message[]): string =>
  messages
    .map(message =>
      message instanceof ML.msgGameStep ? message.nStepID : message.constructor.name.replace('msg', ''),
    )
    .join(' ')
    .replace(/(PlayerData PlayerDataEx ){4}/g, 'records ');

/** Up to the showdown, faces and rights are only ever the receiver's own. */
function expectNoLeak({ received, seat }: Seated): void {
  const leaks = received.filter(message => {
    if (message instanceof ML.msgTake)
      return message.nSeat !== seat && message.nMah !== ENUM_MS_VALUE.MV_BACK;
    if (message instanceof ML.msgPlayerMah) return message.nSeat !== seat && message.nHandCount > 0;
    if (message instanceof ML.msgClock) return message.nSeat !== seat && message.nTime === 8;
    return (message instanceof ML.msgPower || message instanceof ML.msgPlayLmts) && message.nSeat !== seat;
  });
  expect(leaks).toEqual([]);
}

it('tells a hand in the order that the client needs', async () => {
  const at = await sitDown(test.client, { group: 2 });
  expect(namesOf(at.received)).toContain(
    `TableData RoomRuleExx GameConfig PlayerScoreType ${'PlayerData PlayerDataEx PlayerEnter DialectType HeadProps PlayerDressProps '.repeat(4)}PayProp ShowBtn`,
  );
  const script = fixDeal(at.world, { ...fanStories.平胡, turnedUp: '9p' }, at.seat);
  await at.ready();
  await at.finishHand(script);
  expect(namesOf(at.received)).toContain(
    [
      'Started StartGame 1 PanData Tax Chengbao_Fchengbao records WallMah MessageBox',
      '4 ThrowChip',
      '6 WallMah PlayerBack PlayerBack PlayerMah PlayerBack OpenWall Joker TakeFirst',
      '10 Take Power Clock Power',
      'Hu PlayerMah PlayerMah PlayerMah PlayerMah FanCnt Chengbao_Fchengbao',
      '11 UsePayProp PayProp ExtraBonus Result records ShowBtn',
      '12 EndGame Ending FpHead FpBody0',
    ].join(' '),
  );
  expect(TableData2.getResultData()).toMatchObject({
    nHuDanFang: tiles('1z')[0],
    nEndType: HU_ET.SELF,
    nEscapeSeat: -1,
  });

  const replay = namesOf(messagesIn(at.replayFile()!));
  expect(replay).toMatch(
    /^TableData (PlayerData PlayerDataEx PlayerEnter ){4}RoomRuleExx .* Result records 12 EndGame$/,
  );
  expect(replay).not.toMatch(/Power|PlayerBack|MessageBox|ShowBtn/);
});

it('waits for the animations, and goes on without them', async () => {
  const at = await sitDown(test.client);
  const stepAfter = async (seconds: number, acknowledgements = 0) => {
    for (let i = 0; i < acknowledgements; i++) gameController2.sendWaitEnd();
    await at.wait(seconds);
    return TableData2.getGameStep();
  };
  await at.ready();
  expect([await stepAfter(3), await stepAfter(0.4, 1), await stepAfter(0.1)]).toEqual([4, 4, 6]);
  expect([await stepAfter(3, 1), await stepAfter(0, 1)]).toEqual([6, 10]);
  await at.finishHand();
  await at.ready();
  expect([await stepAfter(6.4), await stepAfter(0.1)]).toEqual([4, 6]);
  expect([await stepAfter(2.4, 2), await stepAfter(0.1)]).toEqual([6, 10]);
});

describe('seeded hands', () => {
  it.each(
    [
      '',
      'IsOpenCS=1;',
      'LaoZhuangNum=2;ChiSanTan=0;Trust=1;',
      'LaoZhuangNum=3;BoolSanLaoZhuangQuanZiMo=0;',
      'IsOpenCS=1;LaoZhuangNum=3;BoolSanLaoZhuangQuanZiMo=0;PungBuSuanTan=1;GameCount=8;',
      'CaiKaoXiang=1;GameCount=16;',
      'IsOpenCS=1;CaiKaoXiang=1;BoxPlayType=1;BoxInitScore=60;',
    ].map((rule, seed) => ({ rule, seed })),
  )('are mirrored by the client, and by their replay, under "$rule"', async ({ rule, seed }) => {
    const at = await sitDown(test.client, { rule, seed, seat: seed % 4 });
    for (let hands = 0; hands < 2; hands++) {
      await at.ready();
      at.afterStep = () => expectMirror(at);
      await at.finishHand();
      expectAllTiles(at);
      expect(TableData2.getResultData()?.nWinLost.reduce((sum, score) => sum + score)).toBe(0);
    }
    expectNoLeak(at);
    const live = endOfHand();
    await watchReplay(at);
    expect(endOfHand()).toEqual(live);
  });
});

describe('fixed walls', () => {
  const ruleOf = ({ rule, turnedUp }: Story) =>
    `IsOpenCS=${turnedUp ? 1 : 0};BoolSanLaoZhuangQuanZiMo=${rule?.nHuType ?? 1};`;
  const winnerOf = ({ shares }: Story) =>
    Math.max(
      0,
      shares.findIndex(share => share > 0),
    );

  /** The client has the winner's seat. */
  async function begin(story: Story) {
    const at = await sitDown(test.client, { rule: ruleOf(story) });
    const dealer = (at.seat - winnerOf(story) + 4) % 4;
    const script = fixDeal(at.world, story, dealer);
    await at.ready();
    return { at, dealer, script };
  }

  /** All others are won by a draw. */
  const endTypes = new Map<Story, number>([
    [fanStories.抢杠胡, HU_ET.ROBKONG],
    [playStories.competingClaims, HU_ET.DISCARD],
    [playStories.drawnHand, HU_ET.DRAWN],
  ]);

  it.each(Object.entries<Story>({ ...fanStories, ...playStories }))(
    'bring %s to the client',
    async (_, story) => {
      const { at, dealer, script } = await begin(story);
      at.afterStep = () => expectMirror(at);
      await at.finishHand(script);
      const { nWinLost, nEndType } = TableData2.getResultData()!;
      expect(story.shares.map((_, turn) => nWinLost[(dealer + turn) % 4])).toEqual(story.shares);
      expect(nEndType).toBe(endTypes.get(story) ?? HU_ET.SELF);
      expect(TableData2.getFanCntData().fans.map(({ nFanID }) => nFanID)).toEqual(story.fans);
      expectAllTiles(at);
      expectNoLeak(at);
    },
  );

  it.each([
    ['feederPays', { ncbSeat: [1], fcbnum: 0 }],
    ['takerPays', { cbnum: 0, fcbnum: 1, nfcbSeat: [3, -1, -1, -1] }],
  ] as const)('name the liable seat when the %s', async (name, liable) => {
    const { at, script } = await begin(playStories[name]);
    await at.finishHand(script);
    expect(TableData2.getCBFCB()).toMatchObject(liable);
  });

  it('take the buttons from a claimant who can no longer get the tile', async () => {
    const at = await sitDown(test.client, { rule: ruleOf(playStories.competingClaims) });
    fixDeal(at.world, playStories.competingClaims, at.seat - 1);
    await at.ready();
    await at.waitUntil(() => at.last(GL.msgResult));
    expect(at.all(ML.msgPower).map(({ nPower }) => nPower)).toEqual([
      Power.POWER_ID_CHOW | Power.POWER_ID_CANCEL,
      0,
    ]);
    expect(at.last(ML.msgClock)).toMatchObject({ nSeat: at.seat, nTime: 8 });
  });

  it('leave the discard to a player who passes on a win', async () => {
    const { at } = await begin(fanStories.平胡);
    await at.waitUntil(() => at.isAwaited);
    await at.move({ is: 'pass' });
    await at.move({ is: 'win' });
    expect(at.last(ML.msgPower)?.nPower).toBe(Power.POWER_ID_PLAY);
    expect(TableData2.getGameStep()).toBe(Step.GAME_STEP_PLAY_MAH);
  });

  it('lock all tiles but the drawn one after a thrown wild tile, for one turn', async () => {
    const at = await sitDown(test.client);
    const { hands, draws } = fanStories.财飘;
    const script = fixDeal(at.world, { hands, draws, moves: [['discard 7z']] }, at.seat - 1);
    await at.ready();
    await at.waitUntil(() => at.isAwaited);
    expect(TableData2.getPlayLmts(at.seat)).toEqual(TableData2.getHandMahs(at.seat).slice(0, 13));
    await at.playUntil(() => at.all(ML.msgPlayLmts).length > 1, script);
    expect(TableData2.getPlayLmts(at.seat)).toEqual([]);
    expect(at.hand.seats[at.seat].discards).toHaveLength(1);
  });
});
