import { expect, it, vi } from 'vitest';
import { GlobalData } from '#framework/config/globalData';
import { fuPanController } from '#games/common/model/replay/fuPanController';
import { useCardClient } from '#games/shuangkou/client.fixture';
import { TableData } from '#games/shuangkou/model/table/TableData';
import { table } from '#games/shuangkou/model/table/table';
import { type GoldRecord, goldRecordsKey, readRecords } from '#session/rooms/gameRecords';
import { entrantOf, scoreOf } from '../../features/contests/online/standings';
import { TestServers } from '../common/servers.fixture';
import { CardGuest, Server } from './table.fixture';

const test = useCardClient();

const shownHand = () =>
  structuredClone({
    own: table.seating.selfSeat,
    seats: table.seating.seats.map(({ player, cards }) => [player.numid, cards]),
    hand: table.hand,
  });

function playTo(progress: number): void {
  while (fuPanController.progress < progress) fuPanController.fupanForward();
}

it('keeps a hand that plays the same each time, wherever it is begun again', async () => {
  const { client } = test;
  const guest = new CardGuest(new TestServers({ seed: 3 })).sitDown(Server.fenka).connect();
  const { iScore } = guest.playHand();
  await client.enter(guest.player);
  await client.receive(...guest.heard.filter(message => 'cmdid' in message));
  const [record] = readRecords<GoldRecord>(goldRecordsKey());
  expect(record).toMatchObject({ gameid: 42038, winLost: iScore[guest.seat] });

  GlobalData.setFupanData(record.fpFile, record, 0);
  await client.enter(guest.player);
  const dealt = shownHand();
  playTo(1);
  const ended = shownHand();
  expect([ended.own, table.lasting.winLostResult.iScore]).toEqual([guest.seat, iScore]);
  for (const progress of [0.9, 1]) {
    fuPanController.fupanGotoStep(0);
    expect(shownHand()).toEqual(dealt);
    playTo(progress);
  }
  expect([shownHand(), vi.mocked(console.error).mock.calls]).toEqual([ended, []]);
});

it("shows a contest's score with which the hand was played", async () => {
  const { client } = test;
  const guest = new CardGuest(new TestServers()).sitDown(Server.onlineMatch).connect();
  entrantOf(guest.player).isSignedUp = true;
  const before = scoreOf(guest.player);
  guest.playHand();
  await client.enter(guest.player);
  await client.receive(...guest.heard.filter(message => 'cmdid' in message));
  const shown = () => TableData.getAuditionResult(0).nMatchScore;
  expect([shown(), shown() === before]).toEqual([scoreOf(guest.player), false]);

  const [record] = readRecords<GoldRecord>(goldRecordsKey());
  GlobalData.setFupanData(record.fpFile, record, 0);
  await client.enter(guest.player);
  expect(shown()).toBe(before);
});
