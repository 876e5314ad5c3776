import { TK_ID } from '#framework/analytics/ids';
import { hideWaiting, showWaiting } from '#framework/ui/waiting';
import { playClick } from '../data/soundConfig';
import { LOADING } from '../entries/way';
import { reportEvent } from '../tools/reportEvent';
import { openFeature } from './openFeature';

/** The places of that question and of its subject in the form's two lists. */
const PAYMENT_QUESTION = [5, 1] as const;

/** What the service button of a selling screen does. */
export function askAboutPayment(): void {
  playClick();
  showWaiting(LOADING);
  openFeature('feedback', hideWaiting)
    .playAnimation()
    .callFun('setContactServicePanelData', ...PAYMENT_QUESTION);
  reportEvent(TK_ID.ZW_TK_EVENT_BTN_FEEDBACK, '点击反馈');
}
