import { expect, it } from 'vitest';
import { replayParts } from '#games/common/model/replay/transfer';
import { boxRoomRecordsKey, goldRecordsKey, readRecords } from '#session/rooms/gameRecords';
import { RoomData } from '#session/rooms/index';
import { useCardClient } from '../../client.fixture';
import { ME, playerData, seating, step } from '../../script.fixture';
import { ENUM_GAME_STEP } from '../gameDefine';
import { GLProtocol as GL } from '../messages/GLProtocol';

const test = useCardClient();

it('keeps a gold hand with the own result', async () => {
  await test.client.enter(ME);
  const result = new GL.msgWinLost({ iScore: [-5, -6, 7, 4] });
  await test.client.receive(...seating(), result, ...replayParts(Uint8Array.of(1, 2)));
  expect(readRecords(goldRecordsKey())).toMatchObject([{ gameid: 42059, winLost: 7, fpFile: [1, 2] }]);
});

it.each([
  ['4321', '030074321'],
  [undefined, 'CODE'],
])('keeps a private room that was joined with the password %s', async (password, roomid) => {
  RoomData.setBoxRoomIndex(3);
  RoomData.setPassword(password);
  await test.client.enter(ME);
  const boxRecord = [{ numid: [100, 101, 102, 999], score: [1, -1, 1, -1] }];
  await test.client.receive(
    ...seating({ nBoxMode: 1, nMaxRound: 1, strBoxRoomCode: 'CODE' }),
    playerData(0, { szNickname: '老叶' }),
    step(ENUM_GAME_STEP.ZW_GAME_STEP_WIN_LOST),
    new GL.msgBoxRecordList({ nCurRound: 1, nMaxRound: 1, boxRecord, nBoxRoomUID: 55 }),
    ...replayParts(Uint8Array.of(3)),
  );
  const name = ['老叶', '玩家id:101', '玩家id:102', '玩家id:999'];
  expect(readRecords(boxRoomRecordsKey())).toMatchObject([{ roomid, recordID: 55, name, fpFile: [[3]] }]);
  expect(readRecords(goldRecordsKey())).toEqual([]);
});

it.each([
  ['has seen all hands', [1, 2], [[1], [2]]],
  ['was away at the end of the last one', [1], [[1]]],
  ['was away for all of them', [], []],
])(
  'keeps a private room that is dismissed after two hands, once, when the player %s',
  async (_, seen, fpFile) => {
    await test.client.enter(ME);
    const hands = [1, 5].map(won => ({ numid: [100, 101, 102, 999], score: [won, -won, won, -won] }));
    const rounds = (nCurRound: number, nMaxRound: number) =>
      new GL.msgBoxRecordList({
        nCurRound,
        nMaxRound,
        boxRecord: hands.slice(0, nCurRound),
        nBoxRoomUID: 55,
      });
    await test.client.receive(...seating({ nBoxMode: 1, nMaxRound: 8 }));
    for (const hand of seen) await test.client.receive(rounds(hand, 8), ...replayParts(Uint8Array.of(hand)));
    expect(readRecords(boxRoomRecordsKey())).toEqual([]);
    await test.client.receive(rounds(2, 2), rounds(2, 2));
    const winLost = hands.map(({ score }) => score);
    expect(readRecords(boxRoomRecordsKey())).toMatchObject([
      { recordID: 55, maxRound: 2, curRound: 2, winLost, fpFile },
    ]);
  },
);

it('keeps a private room whose last hand has ended without the player, once', async () => {
  const boxRecord = [{ numid: [100, 101, 102, 999], score: [1, -1, 1, -1] }];
  const rounds = new GL.msgBoxRecordList({ nCurRound: 1, nMaxRound: 1, boxRecord, nBoxRoomUID: 55 });
  for (const _ of ['back', 'back again']) {
    await test.client.enter(ME);
    await test.client.receive(...seating({ nBoxMode: 1, nMaxRound: 1 }), rounds);
  }
  expect(readRecords(boxRoomRecordsKey())).toMatchObject([{ winLost: [[1, -1, 1, -1]], fpFile: [] }]);
});
