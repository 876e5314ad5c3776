import { FWProtocol2 } from '#games/common/model/frame/FWProtocol2';
import { FrameChannel, type FrameEvents } from '#games/common/model/link/FrameChannel';
import { FuPanData } from '#games/common/model/replay/transfer';
import { GameProtocol } from '#net/game/GameProtocol';
import { Processid } from '#net/messages/Processid';
import { protocolManager } from '#net/messages/ProtocolManager';
import { HallRelayProtocol } from '#net/relay/messages/HallRelayProtocol';
import { UserData } from '#session/userData';
import { GAME_ID_STR } from '../config/gameConfig';
import type { Raise } from './gameEvents';
import { hearSeats, type SeatEvents } from './hearSeats';

protocolManager.addGameProtocol(FWProtocol2, GAME_ID_STR);

const { ReqPlayerLeave, XYID } = GameProtocol;

export type TableEvents = FrameEvents &
  SeatEvents & {
    respPlayerConnect: [reply: GameProtocol.RespPlayerConnect];
    /** The replay of the hand that has just ended, for the player's records. */
    fupanFile: [bytes: number[]];
  };

/** All that surrounds the game: who sits where, being ready, changing tables and leaving. */
class TableController extends FrameChannel<TableEvents> {
  readonly className = `TableController_${GAME_ID_STR}`;

  sendReady(): void {
    this.send(new FWProtocol2.msgPlayerStart({ nBrandID: UserData.areaid, nNumberID: UserData.numid }));
  }

  sendPlayerLeave(type: number = ReqPlayerLeave.TYPE.kWillLeave): void {
    this.send(new (protocolManager.desktopShell ? HallRelayProtocol : GameProtocol).ReqPlayerLeave({ type }));
  }

  protected override subscribe(): void {
    const raise: Raise<TableEvents> = (name, ...args) => this.HandleMsg(name, ...args);
    // It goes first, since the table has changed by the time that an event is raised.
    hearSeats(this.on.bind(this), raise);
    super.subscribe();
    this.joinReplays(new FuPanData('appends'), file => this.HandleMsg('fupanFile', file));
    const onConnected = (reply: GameProtocol.RespPlayerConnect) => this.HandleMsg('respPlayerConnect', reply);
    // The desktop shell's relay hands it on as the link server's.
    for (const processid of [Processid.game, Processid.srs])
      this.onService(XYID.kRespPlayerConnect, onConnected, processid);
  }
}

export const tableController2 = new TableController();
