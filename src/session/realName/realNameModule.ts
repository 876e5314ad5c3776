import { addEventNames } from '#framework/events/eventTarget';
import { enumeration } from '#net/messages/enumeration';

export const realNameModuleConfig = {
  ModuleName: 'realNameModule',
  EventName: enumeration({ RESP_REALNAME: 0 }),
};

/** Per player, on this device: true once he is registered, and false while the form keeps him out. */
export const IS_REAL_NAME = 'isRealName';

addEventNames(realNameModuleConfig.EventName);
