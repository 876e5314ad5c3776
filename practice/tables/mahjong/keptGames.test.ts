import { expect, it } from 'vitest';
import { GlobalData } from '#framework/config/globalData';
import { fuPanController } from '#games/common/model/replay/fuPanController';
import { useMahjongClient } from '#games/mahjong/client.fixture';
import { TableData2 } from '#games/mahjong/model/table/TableData2';
import { textIn } from '#lobby/base/boxes/screens.fixture';
import {
  type BoxRoomRecord,
  boxRoomRecordsKey,
  type GoldRecord,
  goldRecordsKey,
  readRecords,
} from '#session/rooms/gameRecords';
import { TIERS } from '../../features/activities/playPass/pass';
import { mailsOf } from '../../features/profile/mail/mailbox';
import { goodsWithId } from '../../gateway/goods/sell';
import { endOfHand } from './mirror.fixture';
import { sitDown } from './seated.fixture';

const test = useMahjongClient();

function playTo(progress: number): void {
  while (fuPanController.progress < progress) fuPanController.fupanForward();
}

it('keeps a hand whose replay ends as it did, wherever it is begun again', async () => {
  const at = await sitDown(test.client);
  await at.ready();
  await at.finishHand();
  const ended = structuredClone(endOfHand());
  const [record] = readRecords<GoldRecord>(goldRecordsKey());
  expect(record).toMatchObject({ gameid: 42092, winLost: ended.result.nWinLost?.[at.seat] });

  GlobalData.setFupanData(record.fpFile, record, 0);
  await test.client.enter(at.player);
  for (const progress of [1, 0.5, 1]) {
    fuPanController.fupanGotoStep(0);
    playTo(progress);
  }
  expect(endOfHand()).toMatchObject({ ...ended, result: { nWinLost: ended.result.nWinLost } });
  expect(console.error).not.toHaveBeenCalled();
});

it('keeps a hand that has ended while the link was lost, and tells of it, once', async () => {
  const at = await sitDown(test.client);
  await at.ready();
  await at.waitUntil(() => at.isAwaited);
  const { gold } = at.player;
  at.loseLink();
  await at.waitUntil(() => at.hand.phase.is === 'over');
  const told = [];
  for (const _ of ['back', 'back again']) {
    await at.reload();
    await at.wait(2);
    await test.client.pass(100);
    told.push(textIn('messageBox1'));
  }
  const { base } = at.table.room;
  const winLost = at.player.gold - gold + base;
  expect(readRecords(goldRecordsKey())).toMatchObject([{ gameid: 42092, basescore: base, winLost }]);
  expect(told).toEqual([expect.stringContaining(`${winLost}金币`), undefined]);
  expect(mailsOf(at.player)).toEqual([]);
});

it('writes to a player whose seat has gone since the hand ended without him', async () => {
  const at = await sitDown(test.client);
  await at.ready();
  await at.waitUntil(() => at.isAwaited);
  const { player, table } = at;
  const { gold } = player;
  at.loseLink();
  await at.waitUntil(() => mailsOf(player).length);
  const winLost = player.gold - gold + table.room.base;
  expect([mailsOf(player)[0].content, table.seats]).toEqual([
    expect.stringContaining(`${winLost}金币`),
    expect.not.arrayContaining([player]),
  ]);
});

it('refills by his pass a player whose seat has gone since the hand ruined him', async () => {
  const at = await sitDown(test.client);
  const { player } = at;
  const [{ id, level }] = TIERS;
  goodsWithId(id)?.bought?.(player, {});
  await at.ready();
  at.loseLink();
  await at.waitUntil(() => at.hand.phase.is === 'over');
  player.gold = 100;
  await at.waitUntil(() => mailsOf(player).length);
  expect(player.gold).toBe(level);
});

it("lists a private room after its last game, with each game's scores and replay, also of those that he missed", async () => {
  const at = await sitDown(test.client, { rule: 'GameCount=4;Trust=1;' });
  const files = [];
  for (let game = 0; game < 4; game++) {
    expect(readRecords(boxRoomRecordsKey())).toEqual([]);
    await at.ready();
    if (game % 2) {
      at.loseLink();
      await at.waitUntil(() => at.hand.phase.is === 'over');
      for (const _ of ['back', 'back again']) {
        await at.reload();
        await at.wait(2);
      }
    } else await at.finishHand();
    files.push(at.replayFile());
  }
  const winLost = TableData2.getGameTimeInfo()?.GameTimeInfo.map(({ nScore }) => nScore);
  const [room, ...others] = readRecords<BoxRoomRecord>(boxRoomRecordsKey());
  expect(others).toEqual([]);
  expect(room).toMatchObject({ curRound: 4, maxRound: 4, fpFile: files, winLost });
  expect([room.name[at.seat], readRecords(goldRecordsKey())]).toEqual(['阿明', []]);
});
