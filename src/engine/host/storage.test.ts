/*
 * Checks that a write the device refuses is readable from memory while the device keeps its old
 * value, and that the next write that succeeds leaves no stale copy in front of it.
 */
import { expect, it, vi } from 'vitest';
import { memoryStore, roomy } from './storage';

it('keeps for the run what the device has no room for', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const device = { ...memoryStore(), length: 0 };
  const store = roomy(device);
  store.setItem('record', 'short');
  const { setItem } = device;
  device.setItem = () => {
    throw new DOMException('full', 'QuotaExceededError');
  };
  store.setItem('record', 'much longer');
  expect([store.getItem('record'), device.getItem('record')]).toEqual(['much longer', 'short']);
  device.setItem = setItem;
  store.setItem('record', 'new');
  expect([store.getItem('record'), device.getItem('record')]).toEqual(['new', 'new']);
});
