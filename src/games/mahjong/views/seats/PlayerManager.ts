import { Component, component, fields, Node, toScene } from '#engine';
import { dealNickName } from '#framework/format/names';
import { Hall } from '#framework/hall';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { floatCharm } from '#games/common/views/head/index';
import { protocolManager } from '#net/messages/ProtocolManager';
import { UserData } from '#session/userData';
import { ALL_SEATS, isSeat, OWN_LOCAL_SEAT } from '../../model/config/seats';
import type { PlayerData2 } from '../../model/table/PlayerData2';
import { TableData2 } from '../../model/table/TableData2';
import { TalkBubble } from '../chat/TalkBubble';
import { showPlayerDetail } from '../detail/showPlayerDetail';
import { headSpots } from './headSpots';
import { SeatHead } from './SeatHead';
import { scoreKindArt } from './scoreKind';
import { showHead } from './showHead';

/** Seconds after the own leave, by when the lobby's record has the new gold. */
const OWN_REFRESH_AFTER = 0.5;

type Linked = { nNumberID: number };

/** The four seats. Its lists go by local seat. */
@activeUIEmit
@component('PlayerManager_42092')
export class PlayerManager extends fields(Component, {
  playerNode: [SeatHead],
  talkBubble: [TalkBubble],
  propLose: Node,
  propWin: Node,
}) {
  override hears() {
    const seats = this.playerNode;
    return {
      playerEnter: (local: number, _player: PlayerData2): void => this.updatePlayerData(local),
      playerData: (local: number, _player: PlayerData2): void => this.updatePlayerData(local),
      avaterUrl: (local: number, _url: string): void => {
        const player = TableData2.getPlayerByLocalSeat(local);
        if (player && local !== OWN_LOCAL_SEAT) showHead(seats[local].Head, player);
      },
      initSelfHead: (_local: number): void => this.initPlayerHead(),
      updateSelfSR: (money: number | string): void => this.own.showMoney(money),
      updateIcon: (): void => {
        for (const seat of seats) seat.showScoreKind(scoreKindArt());
      },
      playerLeave: (local: number, _player: PlayerData2): void => this.playerLeave(local),
      clear: (): void => {
        this.clearOthers();
        this.own.showBanker(false);
        this.own.showReady(false);
      },

      playerStart: (local: number, isReady: boolean): void => seats[local]?.showReady(isReady),
      playerTrust: (local: number, isOn: boolean): void => seats[local]?.showTrust(isOn),
      playerBreak: (player: Linked): void => this.showOffline(player, true),
      playerRelink: (player: Linked): void => this.showOffline(player, false),
      startGame: (_flag: number): void => {
        for (const seat of seats) {
          seat.showReady(false);
          seat.showBanker(false);
        }
      },
      endGame: (): void => {
        for (const seat of seats) seat.showTrust(false);
      },
      clock: (local: number, seconds: number): void => {
        for (const each of ALL_SEATS) seats[each].light.active = each === local && seconds > 0;
      },
      showPlayerBanker: (banker: number, laoZhuang: number): void => {
        if (isSeat(banker)) seats[TableData2.seatToLocal(banker)].showBanker(true, laoZhuang);
        else for (const seat of seats) seat.showBanker(false);
      },

      setEmoji: (local: number, id: number): void => this.talkBubble[local]?.showEmoji(id),
      showVip: (local: number, isShown: boolean): void =>
        seats[local]?.Head.wear(
          isShown ? TableData2.getHeadVip(local) : [],
          TableData2.getPlayerByLocalSeat(local)?.vipid,
        ),
      showTxtCharm: (local: number, isShown: boolean, change: number): void => {
        if (isShown && seats[local]?.node.active) floatCharm(seats[local].node, change);
      },
      setPayProp: (_local: number, owned?: { nNoPayProp: number; nDoublePayProp: number }): void => {
        if (!owned) return;
        this.propLose.active = owned.nNoPayProp > 0;
        this.propWin.active = owned.nDoublePayProp > 0;
      },
    };
  }

  override onLoad(): void {
    this.playerNode.forEach((seat, local) => {
      // The table stays in the middle of any screen, so a resize moves no head.
      headSpots.note(local, toScene(seat.node, { x: 0, y: 0 }));
      if (protocolManager.desktopShell) seat.switchPC();
    });
    this.own.node.active = false;
    this.initSelf();
    this.initPlayerHead();
  }

  onBtnShowPlayerInfo(_touch: unknown, local: number): void {
    showPlayerDetail(local);
  }

  private get own(): SeatHead {
    return this.playerNode[OWN_LOCAL_SEAT];
  }

  /**
   * The player as the lobby knows him, while he has no seat. It knows no points of a private room, and a desktop window
   * has no lobby to know him.
   */
  private initSelf(): void {
    if (UserData.nickname && !Hall.roomController.checkBoxRoom())
      this.own.show(UserData.nickname, UserData.sr);
  }

  private initPlayerHead(): void {
    const wxHeadUrl = UserData.wx_headurl || UserData.headUrl || '';
    showHead(this.own.Head, {
      areaid: Number(UserData.areaid),
      numid: Number(UserData.numid),
      wxHeadUrl,
      nFaceID: UserData.headid,
    });
  }

  private updatePlayerData(local: number): void {
    const player = TableData2.getPlayerByLocalSeat(local);
    if (!player?.numid) return;
    const seat = this.playerNode[local];
    seat.show(local === OWN_LOCAL_SEAT ? player.nickname : dealNickName(player.nickname), player.sr);
    showHead(seat.Head, player);
  }

  /** A lineup table breaks up as soon as anybody leaves it. */
  private playerLeave(local: number): void {
    if (local === OWN_LOCAL_SEAT) {
      this.clearOthers();
      // A private room counts points, and he only waits for the lobby.
      if (!TableData2.getIsBoxMode()) this.scheduleOnce(() => this.refreshSelf(), OWN_REFRESH_AFTER);
    } else if (Hall.roomController.checkMatchRoom()) {
      this.clearOthers();
      this.initSelf();
    } else this.playerNode[local]?.clear();
  }

  /** By now he may sit at his next table, whose marks must stay. */
  private refreshSelf(): void {
    const seated = TableData2.getPlayerByLocalSeat(OWN_LOCAL_SEAT);
    if (!seated && Hall.roomController.checkMatchRoom()) {
      this.own.clear();
      this.initSelf();
    } else this.own.showMoney((seated ?? UserData).sr);
  }

  private clearOthers(): void {
    for (const seat of this.playerNode) if (seat !== this.own) seat.clear();
  }

  private showOffline({ nNumberID }: Linked, isOffline: boolean): void {
    const player = TableData2.getPlayerByNumid(nNumberID);
    if (player) this.playerNode[player.localSeat].Online.active = isOffline;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    /** The view of the UI "playerLayer". */
    playerManager_42092: PlayerManager;
  }
}
