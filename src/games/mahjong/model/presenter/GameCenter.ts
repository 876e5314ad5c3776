import { Component, component, engineEvents } from '#engine';
import { ProductSource } from '#framework/config/chargeSource';
import { Hall } from '#framework/hall';
import { sound } from '#framework/sound/sound';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { watchTable } from '#games/common/model/scene/watchTable';
import { Timers } from '#games/common/model/Timers';
import { protocolManager } from '#net/messages/ProtocolManager';
import { UserData } from '#session/userData';
import { tell, ui } from '../bus';
import { GAME_ID_STR } from '../config/gameConfig';
import { ALL_SEATS, OWN_LOCAL_SEAT } from '../config/seats';
import { gameController2 } from '../controllers/gameController2';
import { gameRoomController } from '../controllers/gameRoomController';
import { controllers } from '../controllers/resetGame';
import { tableController2 } from '../controllers/tableController2';
import { keepReplay } from '../records/recordController2';
import { SoundConfig } from '../sounds/SoundConfig2';
import { TableData2 } from '../table/TableData2';
import { standUp, table } from '../table/table';
import { isHandRunning } from '../tiles/Constants';
import { eventHide, eventShow } from './background';
import { flow } from './flow';
import { leaving } from './leaving';
import { notices } from './notices';
import { initProps, props, updatePropData, userUseProp } from './props';
import { setPurchaseSource } from './purchaseSource';
import { initFupan } from './replay';
import { results } from './results';
import { seats } from './seats';

/** Seconds for the layers to start before the table arrives. */
const CONNECT_AFTER = 0.3;

/** The rules have come, and the player; in a hand the others, too, for it has no empty seat. */
function isHere(): boolean {
  const { room, seating, gameStep } = table;
  const taken = isHandRunning(gameStep) ? ALL_SEATS.map(local => seating.atLocal(local)) : [];
  return !!room.roomRule && [seating.selfPlayer, ...taken].every(player => seating.hasEntered(player));
}

/** The presenter: it starts the controllers and turns their events into calls on the views. */
@activeUIEmit
@component('GameCenter_42092')
export class GameCenter extends Component {
  private timers?: Timers;
  private stopWatching?: () => void;

  override hears() {
    return {
      reConnect: (): void => this.reConnect(),
      standUp,
      startAniEnd(): void {
        table.hand.bShowStartAniEnd = true;
        tell('baseLayer', 'throwChip', TableData2.getChips());
      },
    };
  }

  override start(): void {
    const timers = (this.timers = new Timers());
    this.followTable(timers);
    this.followLobby(timers);
    initProps();
    if (TableData2.isFupanMode()) initFupan();
    else this.askForTable(timers);
    setPurchaseSource(ProductSource.SOURCE_RUNNING);
    sound.stopMusic();
    sound.playMusic(SoundConfig.AUDIO_MUSIC_TPMJ_SCENE, true, GAME_ID_STR);
  }

  override onDestroy(): void {
    this.timers?.cancel();
    this.stopWatching?.();
    engineEvents.off('hide', undefined, this);
    engineEvents.off('show', undefined, this);
    // The table may end in the background, and then nobody would hear of the return.
    UserData.isBackground = false;
    sound.setAllOpen(true);
    Hall.lobbyPropController.evs.offKey(this.className);
  }

  /** Has the server tell the table anew. The desktop shell's link does so by itself. */
  private reConnect(): void {
    if (protocolManager.desktopShell) return;
    standUp();
    tableController2.ReqPlayerConnect();
  }

  private followTable(timers: Timers): void {
    for (const controller of controllers) controller.init();
    gameController2.follow(this, { ...flow, ...results(timers), ...props(timers), ...leaving });
    tableController2.follow(this, { ...seats(timers), ...notices(timers), fupanFile: keepReplay });
    gameRoomController.follow(this, {
      initSelfHead: () => tell('playerManager', 'initSelfHead', OWN_LOCAL_SEAT),
    });
  }

  private followLobby(timers: Timers): void {
    Hall.lobbyPropController.follow(this, {
      UserUseProp: ({ askid }) => userUseProp(askid),
      NormalPropInfo: updatePropData,
    });
    Hall.playerGameDataController.follow(this, {
      UserGameInfo: () => tell('downUpLayer', 'updatePlayerData'),
    });
    engineEvents.on('hide', eventHide, this);
    engineEvents.on('show', () => eventShow(timers), this);
  }

  private askForTable(timers: Timers): void {
    if (Hall.roomController.checkMatchRoom()) ui.async().ui('matchLayer').show().callFun('onShow');
    // The desktop shell's link brings the table with its login.
    if (!protocolManager.desktopShell) timers.after(CONNECT_AFTER, () => this.watchTable());
  }

  private watchTable(): void {
    this.stopWatching = watchTable({
      call: () => tableController2.ReqPlayerConnect(),
      isHere,
      hasSeat: () => !!TableData2.getPlayerByLocalSeat(OWN_LOCAL_SEAT),
    });
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    gameCenter_42092: GameCenter;
  }
}
