/*
 * Pins the size of the `TK_ID` table and five of its entries, so that lost or shifted numbers show
 * up.
 */
import { expect, it } from 'vitest';
import { TK_ID } from './ids';

it('is complete, and in step at its ends and where numbers jump', () => {
  expect(Object.keys(TK_ID)).toHaveLength(551);
  // Some names share a number.
  expect(new Set(Object.values(TK_ID)).size).toBe(545);
  expect(TK_ID).toMatchObject({
    ZW_TK_BEGIN_TAG: 10000,
    ZW_TK_EVENT_BTN_GAME_RECORD: 10311,
    ZW_TK_EVENT_BTN_RIVEVIVEDAV_TASK_SIGN: 16030,
    ZW_TK_EVENT_BTN_RIVEVIVEDAV_TASK_10: 16037,
    ZW_TK_EVENT_ROLE_BAG_BTN_USE: 29019,
  });
});
