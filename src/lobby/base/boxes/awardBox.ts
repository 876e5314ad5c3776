import { component, fields, instantiate, Label, Node, visible } from '#engine';
import * as read from '#framework/format/read';
import { sound } from '#framework/sound/sound';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Closable } from '#framework/views/closable';
import { playClick, SoundConfig } from '../data/soundConfig';
import { playerGameDataController } from '../identity/playerGameDataController';
import { lobbyAwardController } from '../requests/lobbyAwardController';
import { VIDEO_SCRIPT, VideoType } from '../requests/videos';
import { awardFace } from './awardFaces';
import { AwardItem } from './awardItem';
import { type Awards, awardEntries } from './awards';
import type { Callback } from './messageBoxLayer';
import { forgetRewardedVideo, showRewardedVideo } from './rewardedVideo';

const readBonus = read.record({ award: read.number });

/** From one reward to the next. */
const STEP = 150;
/** The row is drawn so much larger where the screen has room for it. */
export const LARGEST = 1.4;
const MARGIN = 24;
/** Seconds until the rewards are seen. */
const PAUSE = 0.4;

/** Shows the player what he has just received. */
@activeUIEmit
@component('AwardBox')
export class AwardBox extends fields(Closable, {
  items: Node,
  item: AwardItem,
  btnTake: Node,
  btnVideo: Node,
  ZW_Define_Btn: Node,
  ZW_Label_tips: Node,
}) {
  private whenGone: Callback[] = [];
  private whenVideo: Callback = null;
  private whenForced: Callback = null;
  private isForced = false;
  private bonus = 0;
  private hasAskedForVideo = false;

  override start(): void {
    lobbyAwardController.follow(this, { respVideoAward: reply => this.onBonus(readBonus(reply).award) });
  }

  override onDisable(): void {
    const whenGone = this.whenGone.splice(0);
    this.whenVideo = null;
    this.items.destroyAllChildren();
    if (this.hasAskedForVideo) forgetRewardedVideo();
    this.hasAskedForVideo = false;
    for (const gone of whenGone) gone?.();
  }

  override hears() {
    return {
      onUpdateData: this.onUpdateData.bind(this),
      onAddCallFunc: this.onAddCallFunc.bind(this),
      onAddBtnADCallFunc: this.onAddBtnADCallFunc.bind(this),
      onAddBtnforceBtn: this.onAddBtnforceBtn.bind(this),
    };
  }

  onUpdateData(awards?: Awards | null): void {
    if (!awards) return;
    sound.playEffect(SoundConfig.goldAward, false, 'hall');
    this.offerVideo(Number(awards.adAward ?? 0));
    this.force(!!awards.forceNotClose);
    const entries = awardEntries(awards);
    if (entries.length) this.showItems(entries);
    else this.close();
  }

  /** Called once, when the popup closes; also if another reward has taken this one's place meanwhile. */
  onAddCallFunc(callback: Callback): void {
    this.whenGone.push(callback);
  }

  /** Called when the player asks for the video. */
  onAddBtnADCallFunc(callback: Callback): void {
    this.whenVideo = callback;
  }

  /** Called by the only way out of a popup that can't be closed, also of later ones. */
  onAddBtnforceBtn(callback: Callback): void {
    this.whenForced = callback;
  }

  override onBtnClose(): void {
    if (!this.isForced) super.onBtnClose();
  }

  onBtnDefine(): void {
    this.isForced = false;
    this.whenForced?.();
    this.onBtnClose();
  }

  onBtnVideo(): void {
    playClick();
    this.whenVideo?.();
    this.hasAskedForVideo = true;
    showRewardedVideo(this.bonus, () =>
      lobbyAwardController.claim({ awardType: VideoType.bonus, reqType: 'getAwardEx' }, VIDEO_SCRIPT),
    );
  }

  private onBonus(gold: number): void {
    if (!gold) return;
    this.onUpdateData({ gold });
    playerGameDataController.reqNewGameInfo();
  }

  private offerVideo(gold: number): void {
    this.bonus = gold;
    this.btnVideo.active = gold > 0;
    this.btnVideo.getComponentInChildren(Label)!.text = `多领${gold}金币`;
  }

  private force(isForced: boolean): void {
    this.isForced = this.ZW_Define_Btn.active = isForced;
    this.btnTake.active = this.ZW_Label_tips.active = !isForced;
  }

  /** Props that are unknown here leave the end of the row empty. */
  private showItems(entries: ReturnType<typeof awardEntries>): void {
    const { items } = this;
    items.destroyAllChildren();
    items.scale = Math.min(LARGEST, (visible.width - 2 * MARGIN) / (STEP * entries.length));
    const first = (-STEP * (entries.length - 1)) / 2;
    const faces = entries.map(([key, value]) => awardFace(key, value)).filter(face => !!face);
    for (const [i, face] of faces.entries()) {
      const item = instantiate(this.item.node);
      items.addChild(item);
      item.x = first + i * STEP;
      item.getComponent(AwardItem)?.setFace(face);
    }
    this.scheduleOnce(this.reveal, PAUSE);
  }

  private reveal(): void {
    for (const item of this.items.getComponentsInChildren(AwardItem)) if (item.isValid) item.reveal();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    awardBox: AwardBox;
  }
}
