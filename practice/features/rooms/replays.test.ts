import { expect, it, vi } from 'vitest';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { hallRecordController } from '#lobby/features/rooms/records/hallRecordController';
import { goldRecord } from '#lobby/features/rooms/records/records.fixture';
import { readParameters } from '../../gateway/parameters';
import { useLoggedInPlayer } from '../../gateway/player.fixture';
import { replays } from './replays';

const test = useLoggedInPlayer();

const WAIT = { timeout: 4000, interval: 100 };

it.each([
  ['short', []],
  ['long', Array.from({ length: 3000 }, (_, i) => i % 256)],
])('gives the client back the record that it uploaded last: a %s one', async (gamename, fpFile) => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  lobbyAwardController.init();
  hallRecordController.init();
  const record = goldRecord({ gamename: `a|b ${gamename}`, fpFile });
  hallRecordController.reqUploadRecord(JSON.stringify(record));
  // Until the last piece is up, the server gives what it had before, or halves that don't fit.
  await vi.waitFor(() => {
    hallRecordController.reqDownloadRecord();
    expect(hallRecordController.getGoldRecords().at(-1)).toEqual(record);
  }, WAIT);
});

it('keeps none that is longer than a hand can be', () => {
  const { player } = test;
  const kept = player.store.statesOf(player.key);
  const upload = (parameters: string, piece: string) =>
    replays[7810]({
      data: `${parameters};data='${piece}'`,
      parameters: readParameters(parameters),
      gameid: 0,
      player,
      world: player.world,
    });
  expect(upload('cmdid=1;index=1;total=1', 'x'.repeat(60_000))).toBeUndefined();
  for (let index = 1; index <= 60; index++) upload(`cmdid=1;index=${index};total=60`, 'x'.repeat(2000));
  expect(player.store.statesOf(player.key)).toEqual(kept);
});
