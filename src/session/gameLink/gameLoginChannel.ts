import { ControllerChannel } from '#framework/events/controllerChannel';

export type GameLoginMessages = {
  /** The answer to a game link's login; a refused one brings a text for the player. */
  SRS_LOGIN: [flag: number, failure?: string];
};

/** The messages of the game links, which all of them share. */
export class GameLoginChannel extends ControllerChannel<GameLoginMessages> {
  readonly className = 'GameLoginManager';
}

export const gameLoginChannel = new GameLoginChannel();
