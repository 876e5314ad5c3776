import { analyticsController } from '#framework/analytics/analyticsController';
import { THINKDATA_ANALYTICS_CONFIG } from '#framework/analytics/events';
import { ChargeSourceUtil, ProductSource } from '#framework/config/chargeSource';
import type { UIName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { showClearWaiting, showWaiting } from '../boxes/waits';
import { playClick } from '../data/soundConfig';
import type { Opening } from '../screens/screenName';
import { reportEvent } from '../tools/reportEvent';

/** Where a button of the lobby leads, and what is told of a tap on it. */
export interface Way<Name extends UIName = UIName> {
  screen: Name;
  /** One of `TK_ID`, and its label. */
  event?: readonly [id: number, label: string];
  /** Its name in the statistics of the lobby's buttons. */
  click?: string;
  isSilent?: boolean;
  /** What is bought there counts as bought in the lobby. */
  sells?: boolean;
  /** Said until the screen, or what it shows, is there. */
  wait?: string;
  /** That wait does not dim the lobby. */
  isClear?: boolean;
  /** Opens with its animation. */
  moves?: boolean;
}

export const LOADING = '加载中~';

/** A tap is heard and counted. */
export function tap({ click, event, isSilent, sells }: Way): void {
  if (sells) ChargeSourceUtil.setProductSource(ProductSource.SOURCE_LOBBY);
  if (!isSilent) playClick();
  if (event) reportEvent(...event);
  const { CLICK_HALL_CLICK } = THINKDATA_ANALYTICS_CONFIG;
  if (click) analyticsController.trackThinkDataInfo(CLICK_HALL_CLICK, { hall_event_click: click });
}

export function open<Name extends UIName>({ moves, screen }: Way<Name>): Opening<Name> {
  const opening = pfbm.async().ui(screen).show();
  if (moves) opening.playAnimation();
  return opening.autoTop();
}

/** Follows a tap to the screen. */
export function enter<Name extends UIName>(way: Way<Name>): Opening<Name> {
  tap(way);
  if (way.wait) (way.isClear ? showClearWaiting : showWaiting)(way.wait);
  return open(way);
}
