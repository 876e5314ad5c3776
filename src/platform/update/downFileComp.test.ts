import { expect, it, vi } from 'vitest';
import { manifestOf, release } from '../../../practice/update/release';
import { type DownFile, DownFileComp } from './downFileComp';
import { LOBBY, usePhone } from './phone.fixture';

const { phone, server, downloads } = usePhone();

it('tries every mirror three times and goes on with the other files', async () => {
  const version = release(LOBBY, '1.0.0.2', { good: 'good', weak: 'weak', lost: 'lost' });
  server().publish(version);
  server().faults.push({ at: 'weak', kind: 'damaged', times: 2 }, { at: 'lost', kind: 'refused' });
  const { file_list, file_url } = manifestOf(version, server().url);
  const files = Object.entries(file_list).map(
    ([path, { name, md5 }]): DownFile => ({
      name,
      md5,
      fileStoragePath: phone().files.writablePath + path,
      downState: 0,
      fileDwonCount: 0,
      curNetCount: 0,
      fileUrlArr: file_url,
    }),
  );
  const fileDone = vi.fn();
  const [error, failed] = await new Promise<unknown[]>(done =>
    new DownFileComp().downFiles(
      files,
      () => {},
      fileDone,
      (...result) => done(result),
    ),
  );
  expect(fileDone.mock.calls.map(([done, total]) => [done, total])).toEqual([
    [1, 3],
    [2, 3],
    [3, 3],
  ]);
  expect(error).toBe('err:{2:HTTP 500}');
  expect(failed).toMatchObject([{ identifier: '2' }]);
  expect(files.map(file => file.downState)).toEqual([2, 2, 3]);
  const tries = [
    'a good',
    'a weak',
    'a weak',
    'a weak',
    'a lost',
    'a lost',
    'a lost',
    'b lost',
    'b lost',
    'b lost',
  ];
  expect(downloads().sort()).toEqual(tries.sort());
  expect(phone().files.list(phone().files.writablePath)).toHaveLength(2);
});
