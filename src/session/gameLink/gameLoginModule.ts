import { addEventNames } from '#framework/events/eventTarget';

export const gameLoginModuleConfig = {
  ModuleName: 'gameLoginModule',
  EventName: {
    /** The game has to reconnect. */
    RE_CONNECT_GAME_UI: 'RE_CONNECT_GAME_UI',
    /** The game has to change its room. */
    RE_CHNAGE_ROOM_GAME_UI: 'RE_CHNAGE_ROOM_GAME_UI',
  },
};

addEventNames(gameLoginModuleConfig.EventName);
