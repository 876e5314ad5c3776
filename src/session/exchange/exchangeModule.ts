import { addEventNames } from '#framework/events/eventTarget';

export const exchangeModuleConfig = {
  ModuleName: 'exchangeModule',
  EventName: {},
  EventDataInterface: {},
};

addEventNames(exchangeModuleConfig.EventName);

export const exchangeModule = {
  /** Makes each entry a global under its key. */
  add: (entries: object): void => void Object.assign(globalThis, entries),
};
