import { addEventNames } from '#framework/events/eventTarget';
import { enumeration } from '#net/messages/enumeration';

export const realNameModuleConfig = {
  ModuleName: 'realNameModule',
  EventName: enumeration({ RESP_REALNAME: 0 }),
};

addEventNames(realNameModuleConfig.EventName);
