import { Component, component } from '#engine';
import { ProductSource } from '#framework/config/chargeSource';
import { Hall } from '#framework/hall';
import { sound } from '#framework/sound/sound';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { watchTable } from '#games/common/model/scene/watchTable';
import { protocolManager } from '#net/messages/ProtocolManager';
import { tell } from '../bus';
import { gameController } from '../controllers/gameController';
import { gameRoomController } from '../controllers/gameRoomController';
import { controllers } from '../controllers/resetGame';
import { tableController } from '../controllers/tableController';
import { SoundConfig } from '../SoundConfig';
import { OWN_SEAT, SEATS } from '../table/Seating';
import { TableData } from '../table/TableData';
import { resetRoom } from '../table/table';
import { acknowledgeOpenCard, dealEvents } from './deal';
import { dismissalEvents } from './dismissal';
import { gameNotices, hideCutButton, roomNotices } from './notices';
import { playEvents, showTrust } from './play';
import { countThrownProps, listThrownProps, onPropUsed, propEvents } from './props';
import { startReplay } from './replay';
import { resetUI } from './resetUI';
import { resultEvents } from './result';
import { noteAudition, roomEvents, setPurchaseSource, showJoinedRoom } from './room';
import { onPlayerStateInfo, seatEvents } from './seats';
import { timers } from './timers';

/** Seconds in which the layers start, before the table is asked for. */
const CONNECT_AFTER = 0.2;

/** The rules have come, and the player; in a hand the others, too, for it has no empty seat. */
function isHere(): boolean {
  const taken = TableData.isBetweenHands() ? [OWN_SEAT] : SEATS;
  return (
    TableData.getGameConfig().nBoxMode !== undefined && taken.every(seat => tableController.hasCome(seat))
  );
}

/** The presenter: it hears the controllers and the lobby, and tells the views. It draws nothing. */
@activeUIEmit
@component('GameCenter_42038')
export class GameCenter extends Component {
  private stopWatching?: () => void;

  override hears() {
    return {
      resetUI,
      openCard: acknowledgeOpenCard,
      trust: showTrust,
      hideCutButton,
      changeSeat: (serverSeat: number): void => tableController.changeSeat(serverSeat),
    };
  }

  override start(): void {
    resetRoom();
    this.followControllers();
    this.followLobby();
    setPurchaseSource(ProductSource.SOURCE_RUNNING);
    sound.playMusic(SoundConfig.bgMusic, true, SoundConfig.bundleName);
    listThrownProps();
    if (TableData.isFupanMode()) return startReplay();
    showJoinedRoom();
    // The desktop shell's link asks for the table by itself.
    if (!protocolManager.desktopShell) this.scheduleOnce(this.askForTable, CONNECT_AFTER);
  }

  override onDestroy(): void {
    timers.cancel();
    this.stopWatching?.();
  }

  private askForTable(): void {
    this.stopWatching = watchTable({
      call: () => tableController.ReqPlayerConnect(),
      isHere,
      hasSeat: () => TableData.getSelf().isVaildPlayer(),
    });
    tableController.sendGetTicketActInfo();
  }

  private followControllers(): void {
    for (const controller of controllers) controller.init();
    gameRoomController.follow(this, { initSelfHead: () => tell('playerInfo', 'initSelfHead', OWN_SEAT) });
    tableController.follow(this, { tableData: noteAudition, ...seatEvents, ...roomNotices });
    gameController.follow(this, {
      ...roomEvents,
      ...dealEvents,
      ...playEvents,
      ...resultEvents,
      ...propEvents,
      ...dismissalEvents,
      ...gameNotices,
    });
  }

  private followLobby(): void {
    Hall.roomController.follow(this, { onPlayerStateInfo });
    Hall.lobbyPropController.follow(this, { UserUseProp: onPropUsed, NormalPropInfo: countThrownProps });
    Hall.playerGameDataController.follow(this, {
      UserGameInfo() {
        // From now on the lobby's experience has what he has gained here.
        const own = TableData.getSelf();
        own.setInitExp(own.exp);
        tell('downUpLayer', 'updatePlayerData');
      },
    });
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    gameCenter_42038: GameCenter;
  }
}
