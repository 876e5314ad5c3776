import { TK_ID } from '#framework/analytics/ids';
import { hideWaiting, showWaiting } from '#framework/ui/waiting';
import { playClick } from '../data/soundConfig';
import { LOADING } from '../entries/way';
import { reportEvent } from '../tools/reportEvent';
import { openFeature } from './openFeature';

// Places in the form's two lists: of the questions, and of their subjects.
const ABOUT_ACTIVITIES = 2;
const ABOUT_PAYMENT = 5;
const IN_LOBBY = 1;

function askService(question: number): void {
  playClick();
  showWaiting(LOADING);
  openFeature('feedback', hideWaiting)
    .playAnimation()
    .callFun('setContactServicePanelData', question, IN_LOBBY);
  reportEvent(TK_ID.ZW_TK_EVENT_BTN_FEEDBACK, '点击反馈');
}

/** What the service button of a selling screen does. */
export const askAboutPayment = (): void => askService(ABOUT_PAYMENT);

export const askAboutActivities = (): void => askService(ABOUT_ACTIVITIES);
