import { addEventNames } from '#framework/events/eventTarget';

export const exchangeModuleConfig = {
  ModuleName: 'exchangeModule',
  EventName: {},
  EventDataInterface: {},
};

addEventNames(exchangeModuleConfig.EventName);
