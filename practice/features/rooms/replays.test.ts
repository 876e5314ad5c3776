import { expect, it, vi } from 'vitest';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { hallRecordController } from '#lobby/features/rooms/records/hallRecordController';
import { goldRecord } from '#lobby/features/rooms/records/records.fixture';
import { useLoggedInPlayer } from '../../gateway/player.fixture';

useLoggedInPlayer();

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
