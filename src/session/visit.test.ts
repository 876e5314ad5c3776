/*
 * Checks that state, timers and pending replies made for one player don't reach the next, both
 * when `endVisit` is called directly and when `setData` calls it for a new number. Endings stay
 * registered, so each `endVisit` also resets what earlier tests here have made.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { UserData } from './userData';
import { endVisit, inThisVisit, visitState, visitTimer } from './visit';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

class Purse {
  gold = 0;
  private coupons: string[] = [];
  add(coupon: string): number {
    return this.coupons.push(coupon);
  }
}

it('begins anew for the next player', () => {
  const purse = visitState(() => new Purse());
  const page = visitState((): { title?: string } => ({}));
  purse.gold = 5;
  purse.add('a');
  page.title = 'his';
  endVisit();
  // `add` is on the prototype and outlives the deletion of the fields; it pushes to a new list and
  // so returns 1.
  expect([purse.gold, purse.add('b'), page]).toEqual([0, 1, {}]);
});

it('ends what is still to come', () => {
  const heard = vi.fn();
  const timer = visitTimer();
  const answer = inThisVisit(heard);
  timer.every(1000, heard);
  endVisit();
  // It was wrapped before the visit count went up, so it is dropped.
  answer('late');
  vi.advanceTimersByTime(5000);
  expect([heard.mock.calls, timer.isRunning]).toEqual([[], false]);
  inThisVisit(heard)('in time', 1);
  expect(heard).toHaveBeenCalledExactlyOnceWith('in time', 1);
});

it('ends when another player logs in, and leaves the login what it needs', () => {
  const login = { areaid: 10, sessionid: new Uint8Array(16) };
  UserData.setData({ ...login, numid: 77 });
  Object.assign(UserData, { sr: 500, yb: 3, propInfo: { 1: { count: 1 } }, appleSession: 'his' });
  endVisit();
  expect(UserData).toMatchObject({ numId: '77', sessionId: login.sessionid, sr: '0', yb: 0, propInfo: {} });
  expect(UserData.appleSession).toBe('');
  const page = visitState(() => ({ isOpen: false }));
  page.isOpen = true;
  UserData.setData({ ...login, numid: 77 });
  expect(page.isOpen).toBe(true);
  UserData.setData({ ...login, numid: 78 });
  expect(page.isOpen).toBe(false);
});
