import { TableData } from '../../model/table/TableData';

const AUTO_START_SECONDS = 5;

/** A place on the screen from which the player can go on to the next hand. */
export interface Offer {
  show(isAuto: boolean, secondsLeft: number): void;
  timeIsUp(): void;
}

// The table and the result screen can both offer it at once. They show one countdown, so that it ends once.
const offers = new Set<Offer>();
let timer: ReturnType<typeof setInterval> | undefined;

function showAll(): void {
  for (const offer of offers) offer.show(TableData.getIsContinueStart(), TableData.getAutoStartLeftTime());
}

function stop(): void {
  clearInterval(timer);
  timer = undefined;
  TableData.setAutoStartLeftTime(-1);
}

function tick(): void {
  TableData.setAutoStartLeftTime(TableData.getAutoStartLeftTime() - 1);
  showAll();
  if (TableData.getAutoStartLeftTime() > 0) return;
  stop();
  const [first] = offers;
  first.timeIsUp();
}

function check(): void {
  if (!offers.size || !TableData.getIsContinueStart()) stop();
  else if (!timer) {
    TableData.setAutoStartLeftTime(AUTO_START_SECONDS);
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

/** Whether hands follow each other by themselves. */
export function setAutoStart(isOn: boolean): void {
  TableData.setIsContinueStart(isOn);
  check();
}
