import { beforeEach, expect, it, vi } from 'vitest';
import { localStore } from '#engine';
import { readActInfoFromCache, saveActInfoToCache } from './actInfoCache';
import { readLocalData, readLocalDataByNumid, saveLocalData, saveLocalDataByNumid } from './playerRecords';
import { readLocalSettingData, saveLocalSettingData } from './settingRecord';

beforeEach(() => localStore.clear());

const stored = (key = '_localData_') => JSON.parse(localStore.getItem(key) ?? 'null');

it('keeps records of each player and of all players side by side', () => {
  saveLocalDataByNumid(123, 'roleInfo', { playSounds: { a: 1 } });
  saveLocalDataByNumid('123', 'roleInfo', { clickRole: true });
  saveLocalData('downloadTotalBytes', 7);
  expect(stored()).toEqual({
    123: { roleInfo: { playSounds: { a: 1 }, clickRole: true } },
    downloadTotalBytes: 7,
  });
  saveLocalDataByNumid(123, 'roleInfo', 5);
  expect([readLocalDataByNumid(123, 'roleInfo'), readLocalData('downloadTotalBytes')]).toEqual([5, 7]);
});

it('completes what it reads from the default, and writes nothing', () => {
  saveLocalDataByNumid(7, 'gift', { count: 2, day: null });
  const before = localStore.getItem('_localData_');
  expect(readLocalDataByNumid(7, 'gift', { count: 0, day: 1 })).toEqual({ count: 2, day: 1 });
  expect(readLocalDataByNumid(8, 'gift', 'none')).toBe('none');
  expect(localStore.getItem('_localData_')).toBe(before);
});

it.each(['{"7":', '5', '[]', 'null'])('begins afresh when the store holds %s', text => {
  localStore.setItem('_localData_', text);
  expect(readLocalData('a', 'default')).toBe('default');
  saveLocalDataByNumid(7, 'a', 1);
  expect(stored()).toEqual({ 7: { a: 1 } });
});

it('gives the default settings until some are stored', () => {
  expect(readLocalSettingData()).toMatchObject({ ani: true, flicker: true, agreeLookCard: false });
  saveLocalSettingData({ ani: false });
  expect(readLocalSettingData()).toEqual({ ani: false });
  saveLocalSettingData({ front: true });
  expect(stored('setting')).toEqual({ ani: false, front: true });
});

it('keeps replies of activities with their time', () => {
  vi.useFakeTimers({ now: 5000 });
  saveActInfoToCache({ a: 1 }, 9, 'Gift', 'getActInfo');
  vi.useRealTimers();
  expect(stored('ZW_ACTINFO_Gift_getActInfo_9')).toEqual({ info: { a: 1 }, date: 5000 });
  expect(readActInfoFromCache(9, 'Gift', 'getActInfo')).toEqual({ info: { a: 1 }, date: 5000 });
  expect(readActInfoFromCache(9, 'Gift', 'other')).toBeNull();
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  localStore.setItem('ZW_ACTINFO_Gift_other_9', '{');
  expect(readActInfoFromCache(9, 'Gift', 'other')).toBeNull();
  expect(error).toHaveBeenCalledWith('ZW_ACTINFO_Gift_other_9 loadActInfoFromCache err');
  error.mockRestore();
});
