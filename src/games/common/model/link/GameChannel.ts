import { ControllerChannel } from '#framework/events/controllerChannel';
import type { EventArgs } from '#framework/events/events';
import type { Connect } from '#net/connection/Connect';
import type { Message } from '#net/messages/Message';
import { Processid } from '#net/messages/Processid';
import { GameLoginManager } from '#session/gameLink/gameLoginManager';
import { RoomData } from '#session/rooms/index';
import { isReplay } from '../replay/isReplay';

/** The owner of all that a table's controllers have subscribed on the link. */
export const GAME_OWNER = 'game';

/** The current game's own link where it has one, else the lobby's. */
export const gameLink = (): Connect =>
  GameLoginManager.getInstance(String(RoomData.getCurGameId())).getConnect();

/** When a table has last said something, in ms. */
let lastWordAt = 0;
export const secondsOfSilence = (): number => (Date.now() - lastWordAt) / 1000;

/** A controller of a table: it hears the game's link, writes the model and raises events for the presenter. */
export abstract class GameChannel<M extends EventArgs> extends ControllerChannel<M> {
  private _isInit = false;

  /** Subscribes, once until the next `clear`. */
  init(): void {
    if (this._isInit) return;
    this._isInit = true;
    this.subscribe();
  }

  /** This deafens the table's other controllers too, so they are always cleared together. */
  override clear(): void {
    this._isInit = false;
    super.clear();
    gameLink().clearByKey(GAME_OWNER);
  }

  /** With a callback the message is a request. A replay sends nothing. */
  send<Reply>(message: Message, callback?: (reply: Reply) => void): void {
    if (!isReplay()) gameLink().send(message, callback);
  }

  /** Hears an in-game message. `cameAt` is in ms. */
  on<T>(type: { new (): T; cmdid: number }, handler: (message: T, cameAt: number) => void): void {
    const hear = (message: T) => {
      lastWordAt = Date.now();
      handler(message, lastWordAt);
    };
    gameLink().on(type.cmdid, this, hear, GAME_OWNER);
  }

  /** Hears a message of the game service. */
  onService<T>(xyid: number, handler: (message: T) => void, processid: number = Processid.game): void {
    gameLink().on(processid, xyid, this, handler, GAME_OWNER);
  }

  protected abstract subscribe(): void;
}
