import { component, engineEvents, fields, Node, PictureLabel, type Point, Skeleton, toScene } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { MAKEUSERID } from '#framework/util/values';
import { Timers } from '#games/common/model/Timers';
import { SeatSpeech } from '#games/common/views/chat/index';
import { floatCharm, HeadView } from '#games/common/views/head/index';
import { popOrHide } from '#games/common/views/popIn';
import { UserData } from '#session/userData';
import { tell } from '../../../model/bus';
import { isBoxMode, isLineUp } from '../../../model/controllers/currentRoom';
import type { GLProtocol } from '../../../model/messages/GLProtocol';
import { playEffect, SoundConfig } from '../../../model/SoundConfig';
import { type PlayerData, userIdOf } from '../../../model/table/PlayerData';
import { PARTNER_SEAT } from '../../../model/table/Seating';
import { TableData } from '../../../model/table/TableData';
import { showTalk } from '../../chat/showTalk';
import { headSpots } from '../../spots';
import { SeatView } from '../SeatView';
import { coinsOf, isBoxReplay, replayedScore } from './coins';
import { floatBombBonus, hideBombBonus, shakeHead } from './headEffects';
import { NamePlate } from './NamePlate';
import { OwnExtras, type PayProps } from './OwnExtras';
import { type Countdown, SeatClock } from './SeatClock';

/** A player who can't beat the table passes by himself. */
const PASS_COUNTDOWN: Countdown = {
  total: 3,
  elapsed: 0,
  onEnd: () => tell('buttonLayer', 'tipPass'),
};

/** Who sits on a seat: his head with its marks, his name and coins, his clock and what he says. */
@activeUIEmit(true)
@component('PlayerInfo_42038')
export class PlayerInfo extends fields(SeatView, {
  figure: Node,
  headPlace: Node,
  head: HeadView,
  plate: NamePlate,
  speech: SeatSpeech,
  partner: Node,
  auto: Node,
  offline: Node,
  onwerNode: Node,
  spineEnter: Skeleton,
  spineTeam: Skeleton,
  sprBomb: Skeleton,
  txtBombNonus: PictureLabel,
}) {
  private readonly timers = new Timers();

  override hears() {
    return {
      resetUI: (): void => this.reset(),
      playerEnter: this.mine((_player?: PlayerData) => this.enter()),
      playerLeave: this.mine(() => this.leave()),
      updatePlayerInfo: this.mine(() => this.showPlayer()),
      updateSR: this.mine((amount?: number) => this.showCoins(amount)),
      initSelfHead: this.mine(() => this.showWaitingHead()),
      updatePlayerHeadEx: this.mine((_sex?: number, headid?: number, headUrl?: string) =>
        this.head.show({ headid, headUrl }),
      ),
      showVip: this.mine((shown: boolean) => this.dress(shown)),
      boxRoomInit: (seat: number): void => this.joinPrivateRoom(seat),
      boxRoomHost: (): void => this.markHost(),
      playTeamAni: this.mine((shown: boolean) => shown && this.showSide()),

      gameStart: (): void => this.clock.stop(),
      clock: (seat: number, clock?: GLProtocol.msgClock): void => this.onClock(seat, clock),
      noBig: this.mine((canBeat?: boolean) => canBeat || this.clock.run(PASS_COUNTDOWN)),
      trust: this.mine((on: boolean) => popOrHide(this.auto, on)),
      showBombAni: this.mine((shown: boolean) => this.showBlast(shown)),
      showBombBonus: this.mine((gold: number) => floatBombBonus(this.txtBombNonus, gold)),
      onWinLost: (): void => this.endHand(),

      qiaoPiHua: this.mine((id: number, text: string) => showTalk(this.speech, id, text)),
      initTipsBG: this.mine(() => this.speech.dress(TableData.getPlayerTipsType(this.seat))),
      showTxtCharm: this.mine(
        (shown: boolean, change: number) => shown && floatCharm(this.headPlace, change),
      ),

      updateGone: this.mine((points?: number) => this.extras?.showContribution(points)),
      setPayProp: this.mine((held: PayProps) => this.extras?.showPayProps(held)),
      gameMatchInfo: this.mine((score?: number) => this.extras?.showAuditionScore(score)),
    };
  }

  /** The head's place in the scene, wherever a swap has taken it for the moment. */
  get home(): Point {
    return toScene(this.figure.parent ?? this.node, this.headPlace.position);
  }

  private get clock(): SeatClock {
    return this.getComponent(SeatClock) as SeatClock;
  }

  private get extras(): OwnExtras | null {
    return this.node.getComponentInChildren(OwnExtras);
  }

  override start(): void {
    this.notePlaces();
    this.showVacantCoins();
    if (isBoxMode()) this.plate.showScoreIcon();
    if (!this.isOwn || this.player.isVaildPlayer()) return;
    // In a desktop window nobody knows the player before he has his seat.
    this.node.opacity = UserData.nickname ? 255 : 0;
    this.plate.showName(UserData.nickname ?? '');
    this.head.show(UserData);
  }

  override onEnable(): void {
    engineEvents.on('resize', this.notePlaces, this);
    // By the next frame all that holds the seat has found its place.
    this.scheduleOnce(this.notePlaces);
  }

  override onDisable(): void {
    engineEvents.off('resize', this.notePlaces, this);
  }

  override onDestroy(): void {
    this.timers.cancel();
  }

  /** For whatever flies to the head. */
  private notePlaces(): void {
    headSpots.note(this.seat, this.home);
  }

  private reset(): void {
    this.auto.active = this.partner.active = this.sprBomb.node.active = false;
    this.clock.hide();
    hideBombBonus(this.txtBombNonus);
    this.turnPlate('name');
  }

  private enter(): void {
    if (this.isOwn) this.clock.stop();
    this.extras?.sitDown();
    this.reset();
    this.showPlayer();
    // What he wears is told a moment later, and until then he must not have that of whoever sat here before.
    this.dress(!TableData.isFupanMode());
    // A replay that jumps back seats them all anew.
    if (UserData.isBackground) return;
    this.timers.after(0.1, () => {
      if (!this.isOwn) playEffect(SoundConfig.headShow);
      this.spineEnter.setAnimation(0, 'touxiang');
    });
  }

  private leave(): void {
    this.clock.stop();
    this.onwerNode.active = this.offline.active = false;
    this.speech.hush();
    this.timers.after(0.5, () => this.showVacantCoins());
    if (!this.isOwn || TableData.isBoxMode()) this.dress(false);
    if (!TableData.isBoxMode()) return;
    this.plate.hide();
    hideBombBonus(this.txtBombNonus);
  }

  private showPlayer(): void {
    const { player } = this;
    this.offline.active = TableData.isOffline(player);
    if (!player.isVaildPlayer()) return;
    this.node.opacity = 255;
    this.plate.showName(player.shortName);
    this.showCoins();
    this.markHost();
    this.head.show(TableData.getPlayerHeadInfo(userIdOf(player)));
  }

  /** In a line-up room the player sees himself before he has a seat. */
  private showWaitingHead(): void {
    if (!isLineUp()) return;
    if (this.player.isVaildPlayer()) this.showPlayer();
    else
      this.head.show(
        TableData.getPlayerHeadInfo(MAKEUSERID(Number(UserData.areaid), Number(UserData.numid))),
      );
  }

  private showCoins(amount?: number): void {
    this.plate.showCoins(coinsOf(this.seat, amount));
  }

  private showVacantCoins(): void {
    if (!this.player.isVaildPlayer()) this.showCoins();
  }

  private turnPlate(side: 'name' | 'coins'): void {
    if (!this.isOwn) this.plate.turnTo(side);
  }

  private dress(worn: boolean): void {
    this.head.wear(worn ? TableData.getHeadVip(this.seat) : [], this.player.vipid);
    this.extras?.makeRoomForTitle(this.head.wearsTitle);
  }

  private joinPrivateRoom(seat: number): void {
    this.extras?.hideShop();
    this.plate.showScoreIcon();
    if (seat === this.seat && !this.player.isVaildPlayer()) this.plate.hide();
  }

  private markHost(): void {
    this.onwerNode.active = TableData.isHost(this.player);
  }

  private showSide(): void {
    const isPartner = this.seat === PARTNER_SEAT;
    this.spineTeam.setAnimation(0, this.isOwn || isPartner ? 'djqd_l' : 'djqd_h');
    popOrHide(this.partner, isPartner);
  }

  private onClock(seat: number, clock?: GLProtocol.msgClock): void {
    // A player who has come back has missed the swap, but the sides are known once the play is on.
    if (TableData.isPlaying()) popOrHide(this.partner, this.seat === PARTNER_SEAT);
    this.turnPlate(seat === this.seat ? 'name' : 'coins');
    if (seat !== this.seat || !clock) return this.clock.stop();
    this.clock.run({ total: clock.nTimeTotal, elapsed: clock.nTime });
    if (this.isOwn && TableData.isBetweenHands()) tell('resultLayerNew', 'clock', seat);
  }

  private showBlast(shown: boolean): void {
    this.sprBomb.node.active = shown;
    if (!shown) return;
    this.sprBomb.setAnimation(0, 'animation');
    shakeHead(this.head.node);
  }

  private endHand(): void {
    this.clock.stop();
    if (isBoxReplay()) this.showCoins(replayedScore(this.seat));
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    playerInfo_42038: PlayerInfo;
  }
}
