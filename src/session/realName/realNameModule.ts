import { addEventNames } from '#framework/events/eventTarget';
import { enumeration } from '#net/messages/enumeration';

export const realNameModuleConfig = {
  ModuleName: 'realNameModule',
  EventName: enumeration({ RESP_REALNAME: 0 }),
  EventDataInterface: {},
};

addEventNames(realNameModuleConfig.EventName);

export const realNameModule = {
  /** Makes each entry a global under its key. */
  add(entries: Readonly<Record<string, unknown>>): void {
    Object.assign(globalThis, entries);
  },
};
