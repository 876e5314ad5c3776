import { isGameScene } from '#framework/bundles/sceneMemory';
import { connect } from '#net/connection/Connect';
import { GameProtocol } from '#net/game/GameProtocol';
import { RoomEventName, RoomMessageCode, raiseRoomEvent } from './roomCodes';
import { RoomJoin, textOf } from './roomJoin';

const { ReqPlayerAct, XYID } = GameProtocol;

/** Joins a room in which the client asks for its seat, unless the player comes back to the one that he has. */
export abstract class SitDownJoin extends RoomJoin {
  /** Asks for a seat. */
  protected abstract takeSeat(): void;

  /** The player's seat is granted. */
  protected seated(): void {}

  /** The reason of a refused seat, as the player may read it. */
  protected reason(text: string): string {
    return text;
  }

  protected override handlers() {
    return {
      ...super.handlers(),
      [XYID.kEnterRoomFinish]: this.onEnterRoomFinish,
      [XYID.kRespPlayerAct]: this.onRespPlayerAct,
    };
  }

  onEnterRoomFinish(): void {
    const { is_connect, is_changetable } = this._joinRoomInfo;
    if (is_connect) return;
    if (isGameScene() && !is_changetable)
      raiseRoomEvent(RoomEventName.EVENT_JOIN_ROOM, { code: RoomMessageCode.CAN_QUIT_GAME });
    else this.takeSeat();
  }

  onRespPlayerAct(reply: GameProtocol.RespPlayerAct): void {
    const { flag } = reply;
    if (flag === 0) return this.seated();
    // Only what stands behind the mark is meant for the player.
    const [whole, marked = whole] = textOf(reply).split('SCORE|');
    this.end();
    raiseRoomEvent(RoomEventName.EVENT_PLAYER_ACTION, {
      code: RoomMessageCode.JOIN_ROOM_ERROR_ACT_DOWN,
      data: { flag },
      message: this.reason(marked),
    });
  }

  protected sitDown(seat: { table_id: number; sit_order: number; pwd?: number[] | null }): void {
    const { appid } = this._joinRoomInfo;
    connect.send(new ReqPlayerAct({ appid, action: ReqPlayerAct.Action.kSitdown, ...seat }));
  }
}
