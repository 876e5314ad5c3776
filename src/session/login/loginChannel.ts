import { ControllerChannel } from '#framework/events/controllerChannel';

export type LoginMessages = {
  /** The player's extended data have arrived. */
  playerPlusData: [];
};

/** The messages of the login managers, which all of them share. */
export class LoginChannel extends ControllerChannel<LoginMessages> {
  readonly className = 'LoginManager';
}

export const loginChannel = new LoginChannel();
