import { offersVideos } from '#lobby/base/boxes/videoBonus';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { readNewPlayerHelp } from '#lobby/base/requests/subsidies';
import { nextVideoAward, type Videos } from '#lobby/base/requests/videos';
import { aiHeadController } from '#lobby/features/profile/index';
import { huiKuiActController } from '../feedback/huiKuiActController';
import { readSlots, SlotState } from '../loginAwards/hourSlots';
import { dailySignInData } from '../signIn/dailySignInData';
import { canSign, type Standing } from '../signIn/signDays';

/** What a card tells beside its picture. */
export interface CardState {
  isDone?: boolean;
  /** In place of the usual one. */
  title?: string;
  /** What its button says in place of the usual word. */
  action?: string;
  amount?: string;
  count?: string;
  red?: number;
}

export type CardName =
  | 'sign-in'
  | 'relief'
  | 'video-gold'
  | 'video-diamond'
  | 'thanks'
  | 'hourly'
  | 'return'
  | 'portrait'
  | 'subsidy';

/** A card without a state is not shown. */
export type Cards = Partial<Record<CardName, CardState | false>>;

export function videoCard(currency: string, videos: Omit<Videos, 'award'>): CardState {
  const { awardCnt } = videos;
  if (awardCnt <= 0) return { isDone: true, count: '可领0次' };
  const next = nextVideoAward(videos);
  return { amount: next ? `${currency}x${next}` : undefined, count: `可领${awardCnt}次` };
}

export const reliefCard = (amount: number, left: number): CardState => ({
  title: `救济金${amount}`,
  count: `今日可领${left}次`,
  isDone: left <= 0,
});

export function subsidyCard(reply: unknown): CardState | false {
  const help = readNewPlayerHelp(reply);
  const paid = help.nIsPayed > 0 ? help.nMaxGotPayed - help.nCntGotPayed : 0;
  return help.nCountDown > 0 && { count: `今天可领${help.nMaxGotFree - help.nCntGotFree + paid}次` };
}

export function hourlyCard(reply: unknown): CardState | false {
  const slots = readSlots(reply);
  const isOff = !!reply && !slots.length;
  return !isOff && { isDone: !slots.some(({ state }) => state === SlotState.running) };
}

/** Without an award that waits there are only tasks to see. */
export const returnCard = (red: number): CardState => (red > 0 ? { red } : { action: '前往' });

/** After today's sign-in a day that was missed can still be signed. */
export function signInCard(page: Standing): CardState {
  if (!canSign(page)) return { isDone: true };
  return page.todayIsSign === 1 ? { action: '补签' } : {};
}

export const reliefNow = (): CardState | false =>
  !HallData.isHaveLoginLuckAward() && reliefCard(HallData.getBrokeAward(), HallData.getBrokenApplyCount());

/** From what the lobby has been told so far. */
export function cardsNow(): Cards {
  const { activities } = huiKuiActController.known;
  return {
    'sign-in': signInCard(dailySignInData.getActivePageData()),
    relief: reliefNow(),
    'video-gold': offersVideos() && {},
    'video-diamond': false,
    thanks: activities.length > 0 && { isDone: !activities.some(({ red }) => red > 0) },
    hourly: hourlyCard(lobbyAwardController.getData('respSkHourLoginInfo')),
    return: HallData.getActiveNatureBack() && returnCard(HallData.getNatureBackRed()),
    portrait: aiHeadController.canUseAiHead() && {},
    subsidy: subsidyCard(HallData.getData('respXinRenBuZhuInfo')),
  };
}
