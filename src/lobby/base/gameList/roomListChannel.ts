import { ControllerChannel } from '#framework/events/controllerChannel';

/** Tells the features above the games and their rooms whose rooms the player has opened. */
class RoomListChannel extends ControllerChannel<{ opened: [gameId: number | string] }> {
  readonly className = 'RoomListChannel';
}

export const roomListChannel = new RoomListChannel();
