import { describe, expect, it, vi } from 'vitest';
import { Button, getScene, localStore } from '#engine';
import { memoryStore, roomy } from '#engine/host/storage';
import { canvas, enterScene } from '#engine/testing';
import { GlobalData } from '#framework/config/globalData';
import { Hall } from '#framework/hall';
import { FWProtocol } from '#games/common/model/frame/FWProtocol';
import { fuPanController } from '#games/common/model/replay/fuPanController';
import { GameProtocol } from '#net/game/GameProtocol';
import type { GameMessage } from '#net/messages/Message';
import { goldRecordsKey, storedRecords } from '#session/rooms/gameRecords';
import { UserData } from '#session/userData';
import { fixDeal } from '../../../../../practice/tables/mahjong/fixDeal.fixture';
import { heldTiles } from '../../../../../practice/tables/mahjong/heldTiles.fixture';
import { fanStories } from '../../../../../practice/tables/mahjong/rules/fixedHands.fixture';
import { type Seated, sitDown } from '../../../../../practice/tables/mahjong/seated.fixture';
import { ALL_SEATS } from '../../model/config/seats';
import { tableController2 } from '../../model/controllers/tableController2';
import { CLIENT_FORWARD_SID, GLProtocol2 as GL } from '../../model/messages/GLProtocol2';
import { QVLProtocol2 as ML } from '../../model/messages/QVLProtocol2';
import { ME, meld, OWN, play, step, take } from '../../model/script.fixture';
import { ENUM_GAME_STEP } from '../../model/tiles/Constants';
import { ENUM_CMF } from '../../model/tiles/MahComb';
import { tile } from '../../model/tiles/tiles.fixture';
import { wonBy } from '../effects/endings.fixture';
import { seenTiles } from '../hand/seenTiles.fixture';
import { tilesIn } from '../hand/taps.fixture';
import { useRealViews } from '../realViews.fixture';
import { isSeen, nodeAt, textsIn } from '../seated.fixture';
import { fourPlayers, receive, resumedHand, seatAt, tileMessages } from '../table.fixture';
import { MID_HAND } from '../tableStories.fixture';

const ROSE = 120266;
const JOKER = tile(MID_HAND.joker);
/** The ms in which the longest chain of effects ends. */
const SETTLED = 9000;

const test = useRealViews();
const errors = () => vi.mocked(console.error).mock.calls;

const says = (sSeat: number, id: number) => [
  new GL.msgClientForward({ sSeat, sID: CLIENT_FORWARD_SID.CFSID_EMOJI, strContent: `{"emojiType":${id}}` }),
  new GL.msgClientForward({
    sSeat,
    sID: CLIENT_FORWARD_SID.CFSIN_QIAOPIHUA,
    strContent: `{"qiaopihuaType":${id}}`,
  }),
];
const throws = (nSeat: number, nTargetSeat: number, nPropID: number) =>
  new GL.msgPlayerUsePropNew({ nSeat, nTargetSeat, nPropID });

async function inMidHand(messages: GameMessage[]): Promise<void> {
  await test.client.enter(ME);
  receive(...fourPlayers(), ...resumedHand(MID_HAND));
  await test.client.receive(...messages);
}

describe.each<[string, number[], () => GameMessage[]]>([
  [
    'the start and the dice',
    [300, 1800],
    () => [new ML.msgStartGame(), new ML.msgThrowChip({ nCount: 2, nChips: [3, 4] })],
  ],
  [
    'the deal and the joker',
    [200, 900],
    () => [
      new ML.msgStartGame(),
      step(ENUM_GAME_STEP.GAME_STEP_TAKE_FIRST),
      ...tileMessages(MID_HAND),
      new ML.msgTakeFirst(),
    ],
  ],
  ['a lucky draw', [200], () => [take(OWN, JOKER)]],
  ['a thrown joker', [200], () => [play(seatAt(1), JOKER)]],
  ['a kong', [100], () => [meld(seatAt(1), ENUM_CMF.CMF_CKONG, seatAt(1), [17, 17, 17, 17])]],
  ['chat and a prop', [200, 1200], () => [...says(seatAt(2), 1), throws(OWN, seatAt(1), ROSE)]],
  ['a win', [0, 500, 3000, 5000], () => wonBy(0, [1013])],
])('leaving during %s', (_, moments, messages) => {
  it.each(moments)('after %i ms logs no error', async ms => {
    await inMidHand(messages());
    await test.client.pass(ms);
    enterScene('hall');
    await test.client.pass(SETTLED);
    expect(errors()).toEqual([]);
  });
});

it.each<[string, () => GameMessage[]]>([
  ['tiles', () => [take(OWN, 250), play(OWN, 250), meld(seatAt(1), 99, OWN, [250, 0, 7])]],
  ['seats', () => [take(9, 17), play(9, 17), new ML.msgClock({ nSeat: 9, nTime: 5 }), ...says(9, 1)]],
  ['props and targets', () => [throws(OWN, 0, 7), throws(OWN, 9, ROSE), throws(9, OWN, ROSE)]],
  ['chat ids', () => [0, -1, 13, 99_999].flatMap(id => says(OWN, id))],
  ['fans', () => wonBy(1, [4711, 4712])],
])('shows a hand to its result after unknown %s', async (_, messages) => {
  await inMidHand(messages());
  await test.client.pass(SETTLED);
  expect(textsIn().join()).not.toMatch(/undefined|NaN/);
  await test.client.receive(...resumedHand(MID_HAND), ...wonBy(0, [1001]));
  await test.client.pass(SETTLED);
  expect([textsIn('Label_winRule'), errors()]).toEqual([['爆头 x2倍'], []]);
});

describe('a hand at the local table', () => {
  async function played(): Promise<Seated> {
    const at = await sitDown(test.client, { group: 2 });
    await at.waitUntil(() => at.isAwaited);
    await at.finishHand();
    await at.client.pass(SETTLED);
    return at;
  }

  async function openReplay(at: Seated, file: number[]): Promise<void> {
    Object.assign(GlobalData, { numid: at.player.numid, areaid: at.player.areaid });
    GlobalData.setFupanData(file, null, 0);
    await at.client.enter(at.player);
  }

  it('comes to its result and its record though the store is full', async () => {
    const full = roomy({
      ...memoryStore(),
      length: 0,
      setItem() {
        throw new Error('full');
      },
    });
    for (const use of ['getItem', 'setItem'] as const)
      vi.spyOn(localStore, use).mockImplementation(full[use]);
    await played();
    expect([isSeen('Btn_Start'), storedRecords(goldRecordsKey())?.length, errors()]).toEqual([true, 1, []]);
  });

  it('has friends no gold and no search, and who comes back between two hands nobody to invite', async () => {
    vi.spyOn(Hall.roomController, 'checkBoxRoom').mockReturnValue(true);
    vi.spyOn(Hall.roomController, 'isReconncet').mockReturnValue(true);
    UserData.nickname = '阿明';
    await test.client.enter(ME);
    expect([isSeen('matchLayer'), isSeen('playerNode_1')]).toEqual([false, false]);

    const at = await sitDown(test.client, { rule: 'GameCount=4;' });
    await at.client.pass(100);
    const offered = () => textsIn('startButtons');
    expect(offered()).toEqual(['复制房号', '开始游戏']);
    await at.ready();
    await at.finishHand();
    await at.reload();
    await at.client.pass(100);
    expect(offered()).toEqual(['继续游戏']);
  });

  it('asks for a player whose record was lost on its way', async () => {
    const at = await sitDown(test.client, { group: 1 });
    await at.waitUntil(() => at.isAwaited);
    const { link } = at.client;
    const send = link.send.bind(link);
    const neighbour = at.table.seats[seatAt(2)]!.numid;
    link.send = message => {
      if (!(message instanceof FWProtocol.msgPlayerData && message.nNumberID === neighbour)) send(message);
    };
    await at.reload();
    await at.client.pass(1000);
    expect(isSeen('playerNode_3')).toBe(false);
    link.send = send;
    await at.client.pass(5000);
    expect(isSeen('playerNode_3')).toBe(true);
    expect(seenTiles(getScene()!)).toEqual(heldTiles(at.hand, at.seat));
  });

  it('still shows those who stay when a person leaves a lineup table', async () => {
    const at = await sitDown(test.client, { group: 1 });
    vi.spyOn(Hall.roomController, 'checkMatchRoom').mockReturnValue(true);
    at.table.seats[seatAt(2)] = undefined;
    const friend = at.inviteFriend('小芳');
    await at.wait(2);
    friend.say(new GameProtocol.ReqPlayerLeave({ type: GameProtocol.ReqPlayerLeave.TYPE.kWillLeave }));
    await at.wait(0);
    expect(at.table.players).toEqual([at.player]);
    // A computer has taken the free seat.
    expect(ALL_SEATS.filter(local => isSeen(`playerNode_${local}`))).toEqual(ALL_SEATS);
  });

  it('is replayed from its start with the first stop, and dealt with the fourth', async () => {
    const at = await played();
    await openReplay(at, at.replayFile()!);
    fuPanController.fupanForward();
    await at.client.pass(100);
    expect(isSeen('startGameAni')).toBe(true);
    for (let stop = 2; stop <= 4; stop++) fuPanController.fupanForward();
    expect(tilesIn(canvas(), 'handCardPos_1')).toHaveLength(13);
  });

  it('is replayed again from the bare table with which it began', async () => {
    /** But for the hand's stakes, which hold from its start to its end, and the empty result screen. */
    const seen = () => {
      const names: string[] = [];
      canvas().walk(({ name, activeInHierarchy }) => {
        const counts = activeInHierarchy && !['roomPlate', 'resultLayer'].includes(name);
        if (counts) names.push(name);
        return counts;
      });
      return names;
    };
    const at = await played();
    await openReplay(at, at.replayFile()!);
    await at.client.pass(SETTLED);
    const [before, texts] = [seen(), textsIn('compass')];
    for (const step of [30, fuPanController.fpTotalStep]) {
      fuPanController.fupanGotoStep(step);
      await at.client.pass(500);
      expect(seen().length).toBeGreaterThan(2 * before.length);
      fuPanController.fupanGotoStep(0);
      await at.client.pass(SETTLED);
      expect([seen(), textsIn('compass')]).toEqual([before, texts]);
    }
  });

  it('is replayed without the buttons of a table', async () => {
    const buttons = () =>
      ['btnLayer', 'resultLayer'].flatMap(layer =>
        (canvas().find(layer)?.getComponentsInChildren(Button) ?? [])
          .filter(({ node }) => node.activeInHierarchy)
          .map(({ node }) => node.name),
      );
    const at = await played();
    expect(buttons()).toContain('menuBtn');
    await openReplay(at, at.replayFile()!);
    expect(buttons()).toEqual([]);
    fuPanController.fupanGotoStep(fuPanController.fpTotalStep);
    await at.client.pass(SETTLED);
    expect(buttons()).toEqual([]);
  });

  it.each([0.05, 0.5, 0.99])('leaves a way out of a replay that is cut to %f of its length', async share => {
    const at = await played();
    const file = at.replayFile()!;
    await openReplay(at, file.slice(0, file.length * share));
    while (!fuPanController.hasEnded) fuPanController.fupanForward();
    await at.client.pass(SETTLED);
    nodeAt('Button_Close').getComponent(Button)!.click();
    await at.client.pass(500);
    expect(getScene()?.name).toBe('hall');
  });
});

it("leads from a private room's totals to the lobby when its owner has gone", async () => {
  const at = await sitDown(test.client, { rule: 'GameCount=4;' });
  const friend = at.inviteFriend('小芳');
  Object.assign(at.table, { owner: friend.player });
  for (let hands = 0; hands < 4; hands++) {
    const script = fixDeal(at.world, fanStories.平胡, at.seat);
    tableController2.sendReady();
    at.client.settle();
    friend.say(new FWProtocol.msgPlayerStart());
    await at.waitUntil(() => at.all(ML.msgStartGame).length > hands);
    await at.finishHand(script);
  }
  friend.say(new GameProtocol.ReqPlayerLeave());
  await at.client.pass(9000);
  nodeAt('totalResult', 'btnContinue').getComponent(Button)!.click();
  await at.client.pass(6000);
  expect([at.table, getScene()?.name]).toEqual([undefined, 'hall']);
});
