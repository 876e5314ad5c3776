import { isPageHidden } from '#engine';
import { pfbm } from '#framework/ui/pfbm';
import { visitState } from '#session/visit';

const AUTO_START_SECONDS = 5;

/** Hands follow each other by themselves while the player wants it, from table to table. */
export const countdown = visitState(() => ({ isOn: false, secondsLeft: -1 }));

/** A place on the screen from which the player can go on to the next hand. */
export interface Offer {
  show(isAuto: boolean, secondsLeft: number): void;
  timeIsUp(): void;
}

// The table and the result screen can both offer it at once. They show one countdown, so that it ends once.
const offers = new Set<Offer>();
let timer: ReturnType<typeof setInterval> | undefined;

function showAll(): void {
  for (const offer of offers) offer.show(countdown.isOn, countdown.secondsLeft);
}

function stop(): void {
  clearInterval(timer);
  timer = undefined;
  countdown.secondsLeft = -1;
}

function tick(): void {
  // Nobody is there to play the next hand, or it would begin behind the settings or a question.
  if (isPageHidden() || pfbm.isShow('settingLayer') || pfbm.isShow('messageBox2')) return;
  countdown.secondsLeft--;
  showAll();
  if (countdown.secondsLeft > 0) return;
  stop();
  const [first] = offers;
  first.timeIsUp();
}

function check(): void {
  if (!offers.size || !countdown.isOn) stop();
  else if (!timer) {
    countdown.secondsLeft = AUTO_START_SECONDS;
    timer = setInterval(tick, 1000);
  }
  showAll();
}

export function addOffer(offer: Offer): void {
  offers.add(offer);
  check();
}

export function removeOffer(offer: Offer): void {
  if (offers.delete(offer)) check();
}

export function setAutoStart(isOn: boolean): void {
  countdown.isOn = isOn;
  check();
}
