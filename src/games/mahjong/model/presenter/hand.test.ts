import { beforeEach, describe, expect, it } from 'vitest';
import { sound } from '#framework/sound/sound';
import { UIEmit } from '#framework/uibus/uiEmit';
import type { TableClient } from '#games/common/tableClient.fixture';
import { seededRandom } from '../../../../../practice/gateway/random';
import { useMahjongClient } from '../../client.fixture';
import { gameController2 } from '../controllers/gameController2';
import { GLProtocol2 as GL, GL_XYID } from '../messages/GLProtocol2';
import { QVLProtocol2 as ML, ML_XYID } from '../messages/QVLProtocol2';
import { deal, ME, meld, OWN, OWN_TILES, openHand, play, seating, step, take } from '../script.fixture';
import { SpecfData } from '../table/SpecfData';
import { TableData2 } from '../table/TableData2';
import { ENUM_CMF } from '../tiles/MahComb';

const { CMF_CHOW, CMF_PUNG, CMF_CKONG, CMF_TKONG } = ENUM_CMF;
const { getHandMahs, getOutMahs, getComMahs } = TableData2;
const BACK = 114;

const test = useMahjongClient();
let client: TableClient;

beforeEach(async () => {
  ({ client } = test);
  await client.enter(ME);
  await client.receive(...seating(), ...deal());
  await client.pass(50);
  client.forget();
});

const fourOf = (tile: number) => Array<number>(4).fill(tile);

describe('draws and discards', () => {
  it('move the tiles, by face at the own seat and by count at the others', async () => {
    await client.receive(take(OWN, 20), play(OWN, 65), take(3, BACK), play(3, 41));
    expect(getHandMahs(OWN)).toEqual([...OWN_TILES.filter(tile => tile !== 65), 20]);
    expect(getHandMahs(3)).toEqual(Array(13).fill(BACK));
    expect([getOutMahs(OWN), getOutMahs(3), TableData2.getWallCnt()]).toEqual([[65], [41], 82]);
    expect(
      client
        .toldTo('dealCard')
        .map(([event]) => event)
        .join(' '),
    ).toBe('wallMah takeMah playMah wallMah takeMah playMah');
  });

  it('keep the drawn tile until the views have seen the discard', async () => {
    const seen: number[] = [];
    gameController2.follow(
      { className: 'test' },
      { playMah: () => seen.push(TableData2.getDanfangMahs(OWN)) },
    );
    await client.receive(take(OWN, 20), play(OWN, 65));
    expect([...seen, TableData2.getDanfangMahs(OWN)]).toEqual([20, -1]);
  });

  it('take from the tail after a kong, but not in the next hand', async () => {
    await client.receive(take(OWN, 17), meld(OWN, CMF_CKONG, OWN, fourOf(17)), take(OWN, 20));
    expect(TableData2.getWallData()).toMatchObject({ nAsc: 135, nDesc: 0 });
    await client.receive(meld(0, CMF_CKONG, 0, fourOf(41)), ...deal(), take(0, BACK));
    expect(TableData2.getWallData()).toMatchObject({ nAsc: 135, nDesc: 135 });
  });

  it('leave no drawn tile behind in a hand that is laid anew', async () => {
    await client.receive(take(OWN, 20), openHand(OWN, []));
    expect([getHandMahs(OWN), TableData2.getDanfangMahs(OWN)]).toEqual([[], -1]);
  });
});

describe('melds', () => {
  it('take the claimed tile from the discards, and grow from a pung to a kong', async () => {
    await client.receive(play(0, 17), meld(OWN, CMF_PUNG, 0, [17, 17, 17], [17]));
    expect([getOutMahs(0), getHandMahs(OWN)]).toEqual([[], OWN_TILES.slice(2)]);
    await client.receive(meld(OWN, CMF_TKONG, 0, fourOf(17), [17, 17, 17]));
    expect(getHandMahs(OWN)).toEqual(OWN_TILES.slice(3));
    expect(getComMahs(OWN)).toEqual([
      { flag: CMF_TKONG, from: 0, mahs: fourOf(17), reals: fourOf(17), ins: [17, 17, 17] },
    ]);
    expect(client.toldTo('actionLayer')).toEqual([
      ['action', 1, CMF_PUNG, false],
      ['action', 1, CMF_TKONG, false],
    ]);
    expect(sound.playEffect).toHaveBeenLastCalledWith(expect.stringMatching(/M_Kong1$/), false, '42092');
  });

  it('cost a hidden hand four tiles for a concealed kong, and an open one its very tiles', async () => {
    await client.receive(take(0, BACK), meld(0, CMF_CKONG, 0, fourOf(41)));
    expect(getHandMahs(0)).toHaveLength(10);
    await client.receive(
      openHand(1, [49, 50, 65, 66]),
      play(0, 51),
      meld(1, CMF_CHOW, 0, [49, 50, 51], [51]),
    );
    expect(getHandMahs(1)).toEqual([65, 66]);
  });

  it('are kept but not shown when they claim what was not just discarded', async () => {
    await client.receive(play(0, 18), meld(OWN, CMF_PUNG, 0, [17, 17, 17], [17]));
    expect([getComMahs(OWN).length, getOutMahs(0), getHandMahs(OWN)]).toEqual([1, [18], OWN_TILES]);
    expect(client.toldTo('actionLayer')).toEqual([]);
  });

  it.each([
    ['three chows from one seat', CMF_CHOW, 0, {}, [3]],
    ['three pungs', CMF_PUNG, 0, {}, [3]],
    ['three pungs that do not count', CMF_PUNG, 0, { nPungBuSuanTan: 1 }, []],
    ['three chows where nobody is bound', CMF_CHOW, 0, { nChiSanTan: 0 }, []],
    ['three melds from the own seat', CMF_CHOW, OWN, {}, []],
    ['three concealed kongs', CMF_CKONG, 1, {}, []],
  ])('mark %s', async (_, flag, from, rule, marked) => {
    await client.receive(new GL.msgRoomRuleExx({ nChiSanTan: 1, ...rule }));
    const markedAfter = [];
    for (let count = 1; count <= 4; count++) {
      await client.receive(play(from, 17), meld(1, flag, from, [17, 17, 17], [17]));
      if (client.toldTo('actionLayer').at(-1)?.[3]) markedAfter.push(count);
    }
    expect(markedAfter).toEqual(marked);
  });
});

it.each([
  [OWN, 128, [['setPower', 1, [32]]]],
  [OWN, 1 + 2 + 4 + 8 + 16 + 64, [['setPower', 1, [1, 32, 16, 8, 4, 2]]]],
  [OWN, 0, [['notSelfPower', 1]]],
  [0, 0, []],
])('tells the action bar what seat %i may do with the power %i', async (nSeat, nPower, told) => {
  await client.receive(new ML.msgPower({ nSeat, nPower }));
  expect(client.toldTo('actionLayer')).toEqual(told);
});

it('holds the dice back until the start animation has ended, and drops them during play', async () => {
  const dice = () => new ML.msgThrowChip({ nCount: 2, nChips: [3, 4] });
  const throws = () => client.toldTo('baseLayer').filter(([event]) => event === 'throwChip').length;
  await client.receive(new ML.msgStartGame(), step(4), dice());
  await client.pass(50);
  expect([client.toldTo('startGameAni'), TableData2.getChips().nChips, throws()]).toEqual([
    [['updateContent']],
    [3, 4],
    0,
  ]);
  UIEmit.emit('gameCenter', 'startAniEnd');
  expect(throws()).toBe(1);
  await client.receive(dice(), step(10), dice());
  expect(throws()).toBe(2);
});

it('resumes a hand with the drawn tile held once, and switches auto-play off', async () => {
  await client.enter(ME);
  await client.receive(
    ...seating(),
    new ML.msgStartGame({ nFlag: 1 }),
    step(10),
    new ML.msgPanData({ nBanker: 3, nLaoZhuang: 2 }),
    openHand(OWN, OWN_TILES, 20),
    new ML.msgRelinkEnter(),
  );
  expect(getHandMahs(OWN)).toEqual([...OWN_TILES, 20]);
  expect(client.toldTo('startGameAni')).toEqual([]);
  expect(client.toldTo('dealCard').at(-1)).toEqual(['wallMah', true]);
  expect(client.toldTo('playerManager').at(-1)).toEqual(['showPlayerBanker', 3, 2]);
  expect(client.sent.at(-1)).toMatchObject({ cmdid: ML_XYID.MLXY_TRUST, nSeat: OWN, nFlag: 0 });
});

it('sends melds with the tiles that they take in', async () => {
  gameController2.sendAction({ flag: CMF_TKONG, from: 1, mahs: fourOf(17), reals: [], ins: [] });
  gameController2.sendAction({ flag: CMF_CKONG, from: OWN, mahs: fourOf(17), reals: [], ins: [] });
  client.settle();
  expect(client.sent).toMatchObject([
    { nSeat: OWN, tCombs: { nFromSeat: 1, nMahs: fourOf(17), nInMahs: [17, 17, 17] } },
    { tCombs: { nInMahs: [] } },
  ]);
});

it('opens the picker for a specified deal, and sends only the picks of the present step', async () => {
  await client.receive(
    step(3),
    new ML.msgSpecfData({ nCount: 2, nMahs: [17, 18] }),
    new ML.msgSpecfPower({ nPower: 3 }),
  );
  await client.pass(50);
  expect(client.toldTo('specfLayer')).toMatchObject([['specfPower', { nPower: 3 }]]);
  gameController2.sendSpecfHand();
  for (const tile of [18, 18, 41]) SpecfData.delSpecfMah(tile);
  gameController2.sendSpecfWall();
  gameController2.sendSpecfHand();
  client.settle();
  expect(client.sent).toMatchObject([{ cmdid: ML_XYID.MLXY_SPECF_HAND, nMahs: [18] }]);
});

it('survives messages of any id with cut or random bodies', async () => {
  const random = seededRandom(16);
  const ids = [...Array(40).keys(), ...Object.values(ML_XYID), ...Object.values(GL_XYID)].filter(
    id => typeof id === 'number',
  );
  for (let i = 0; i < 3000; i++) {
    // Small bytes are often seats, flags and counts that pass.
    const body = Array.from({ length: random.int(40) }, () => random.int(random() < 0.7 ? 6 : 256));
    const message = Object.assign(new ML.msgEndGame(), {
      cmdid: random.pick(ids),
      bodyBytes: () => Uint8Array.from(body),
    });
    await client.receive(message);
  }
  await client.pass(3000);
  await client.receive(...deal(), take(TableData2.getSelfSeat(), 20));
  expect(getHandMahs(OWN)).toEqual([...OWN_TILES, 20]);
});
