import { addEventNames } from '#framework/events/eventTarget';

export const exchangeModuleConfig = {
  ModuleName: 'exchangeModule',
  EventName: {},
};

addEventNames(exchangeModuleConfig.EventName);
