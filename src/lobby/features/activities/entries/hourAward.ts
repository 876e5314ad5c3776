import { shortClock } from '#framework/format/times';
import type { Entry } from '#lobby/base/entries/entry';
import type { EntryTile } from '#lobby/base/entries/entryTile';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { Countdown } from '#lobby/base/screens/countdown';
import { insist } from '#session/links/insist';
import { onNewDay } from '#session/newDay';
import { HOUR_SCRIPT, readSlots, type Slot, SlotState } from '../loginAwards/hourSlots';

/** Seconds after which the next time is asked for again at the earliest. */
const ASK_AGAIN_AFTER = 5;

const now = (): number => Math.floor(Date.now() / 1000);
/** The award waits for an hour, so nobody is troubled when no answer comes. */
const askAgain = (): void =>
  void insist({
    ask: heard => lobbyAwardController.onReqLobbyAward({ cmdid: 1 }, HOUR_SCRIPT, undefined, heard),
    every: 60,
    patience: Infinity,
  });

/** Gold at certain hours. */
export const hourAwardEntry = {
  name: 'hourLoginAwardNode',
  text: '整点',
  icon: 'clock',
  time: 'timeBg',
  opens: { screen: 'hourLoginAward' },
  start(tile) {
    const next = new Countdown(tile.panel, left => {
      if (left < 0) askAgain();
    });
    lobbyAwardController.follow(tile, {
      respSkHourLoginInfo: reply => showSlots(tile, next, readSlots(reply)),
    });
    onNewDay(tile, askAgain);
  },
} satisfies Entry;

/** Counts the running slot down, and asks again when the next one begins. */
function showSlots(tile: EntryTile, next: Countdown, slots: Slot[]): void {
  if (!slots.length) return;
  const slotThatIs = (wanted: number) => slots.find(({ state }) => state === wanted);
  const coming = slotThatIs(SlotState.next);
  next.stop();
  // The servers' clock may be behind: then that time has gone by here, and they are asked ever more seldom.
  if (coming) next.start(Math.max(Math.abs(coming.starttime - now()), ASK_AGAIN_AFTER));

  const running = slotThatIs(SlotState.running);
  tile.stopCountdown();
  tile.show(!!running);
  if (running?.endtime) tile.countDown(running.endtime - now(), left => showLeft(tile, left), true);
}

function showLeft(tile: EntryTile, left: number): void {
  tile.show(left > 0);
  tile.showTime(shortClock(Math.max(0, left)));
}
