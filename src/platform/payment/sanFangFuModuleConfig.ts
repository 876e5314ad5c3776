import { addEventNames } from '#framework/events/eventTarget';

export const ModuleName = 'sanFangFuModule';

/** Part of the shared catalogue. The payment itself answers through callbacks. */
export const EventName = {
  REQ_ORDER_SUCCESS: 'REQ_ORDER_SUCCESS',
  REQ_ORDER_FAIL: 'REQ_ORDER_FAIL',
  PAY_SUCCESS: 'PAY_SUCCESS',
  PAY_FAIL: 'PAY_FAIL',
} as const;

addEventNames(EventName);
