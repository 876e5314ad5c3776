import { pfbm } from '#framework/ui/pfbm';
import { NO_ANSWER } from '#session/claims';
import { tellLinkLost } from '#session/login/GatewayLink';
import { LoginManager } from '#session/login/index';
import { visitTimer } from '#session/visit';
import { showMessage } from '../boxes/openBoxes';
import { hideWaiting } from '../boxes/waits';

/** What buying and spending have in common. */
export interface TillOptions {
  /** False for no wait layer. */
  waitText?: string | false;
  waitSeconds?: number;
  /** Shown instead of the service's own words, and perhaps made of them; false for nothing. */
  failureText?: string | false | ((words: string) => string);
}

export const TOO_FAST = '您点的太快了，请再次尝试~';
export const WAIT_SECONDS = 5;
/** How long a store may keep silent, in ms. */
const PATIENCE = 60_000;

const patience = visitTimer();
let payments = 0;

export const isTillTaken = (): boolean => patience.isRunning;

/** Without a link he would never see what he has paid for, as after a login elsewhere. */
export function refusesWhileCutOff(): boolean {
  const { isCutOff } = LoginManager.getInstance();
  if (isCutOff) tellLinkLost();
  return isCutOff;
}

/** Tells the player that a payment runs. It can go on when its wait layer has gone. */
export function refusesWhilePaying(): boolean {
  if (isTillTaken() && !pfbm.isShow('waitingLayer')) showMessage(TOO_FAST);
  return isTillTaken();
}

/**
 * One payment at a time. Answers what ends this one, or nothing while another runs. `silent` is called when no end has
 * come for a minute.
 */
export function takeTill(silent: () => unknown = () => {}): (() => void) | undefined {
  if (refusesWhilePaying()) return undefined;
  const own = ++payments;
  patience.after(PATIENCE, silent);
  return () => {
    if (own === payments) patience.stop();
  };
}

export function tellFailure(text: string, { failureText = text }: TillOptions = {}): void {
  hideWaiting();
  if (failureText === false) return;
  const words = typeof failureText === 'string' ? failureText : failureText(text);
  // What may have been done is no failure: he would pay again.
  showMessage(text === NO_ANSWER ? text : words);
}
