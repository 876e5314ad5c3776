import { component, fields, Label, Node, RichText, Sprite, tween } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { loadSmallBg } from '#framework/bundles/loadImages';
import * as read from '#framework/format/read';
import { baseUI } from '#framework/views/baseUI';
import { showAwardsWithBonus } from '#lobby/base/boxes/videoBonus';
import { hideWaiting, showClearWaiting } from '#lobby/base/boxes/waits';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { playerGameDataController } from '#lobby/base/identity/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { Script } from '#lobby/base/requests/scripts';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { FORTUNES, slipArt, vipHint, vipLevel } from './luckySign';

const CLAIM = 2;
const BONUS_EVENTS = {
  shown: [TK_ID.ZW_TK_EVENT_AD_LUCKAWAD_SHOW, '好运签广告曝光'],
  tapped: [TK_ID.ZW_TK_EVENT_AD_LUCKAWAD_CLICK, '好运签广告点击'],
} as const;

/** The day's first gold, with a fortune that is shaken from a tube. It can only be left by taking the gold. */
@component('LoginLuckAward')
export class LoginLuckAward extends fields(baseUI, {
  vipBgNode: Node,
  vipTextNode: Label,
  tube: Node,
  luckTipsNode: Sprite,
  fortune: Label,
  goldAwardNode: Label,
  awardTipsNode: RichText,
}) {
  private isPaid = false;

  override onEnable(): void {
    super.onEnable();
    lobbyAwardController.follow(this, {
      respSKLobbyAward: (cmdid, award) => cmdid === CLAIM && this.onClaim(read.number(award)),
    });
  }

  override start(): void {
    const level = vipLevel();
    const { nBAward = 0, nNextAward = 0 } = HallData.getBrokenData();
    this.vipBgNode.active = level > 0;
    this.vipTextNode.text = String(level);
    this.goldAwardNode.text = `${nBAward}金币`;
    this.awardTipsNode.text = vipHint(level, nBAward, nNextAward);
    this.drawSlip(Math.floor(Math.random() * FORTUNES.length));
    reportEvent(TK_ID.ZW_TK_EVENT_CNT_LOGIN_LUCKAWARD_SHOW, '每日幸运签曝光');
  }

  onBtnGetAward(): void {
    showClearWaiting('加载中');
    lobbyAwardController.claim({ cmdid: CLAIM }, Script.lobbyRecord);
    playClick();
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_LOGIN_LUCKAWARD, '领取幸运签奖励');
  }

  private drawSlip(index: number): void {
    loadSmallBg(this.luckTipsNode, slipArt(`mr_image_0${index + 1}`), 'hall');
    this.fortune.text = [...FORTUNES[index]].join('\n');
    const shake = tween(this.tube).delay(0.2);
    for (const angle of [10, -10, 10, -10, 0]) shake.to(0.14, { angle }, 'sineInOut');
    shake.start();
    tween(this.luckTipsNode.node).delay(0.8).to(0.4, { y: 0, scale: 1, opacity: 255 }, 'backOut').start();
  }

  private onClaim(gold: number): void {
    hideWaiting();
    if (this.isPaid) return;
    const close = (): void => this.close();
    if (!gold) return close();
    this.isPaid = true;
    showAwardsWithBonus({ gold }, BONUS_EVENTS, close);
    playerGameDataController.reqNewGameInfo();
  }
}
