import { component, fields, frameAt, Label, Node, Skeleton, Sprite } from '#engine';
import { BaoTiLeiXingID, GameConfig } from '#framework/config/index';
import { baseUI } from '#framework/views/baseUI';
import { art } from '#kit';
import { showAwards } from '#lobby/base/boxes/showAwards';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import { goldHeap, propPicture, showPrizes } from '#lobby/base/offer/index';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { refreshPurse } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { openFeature } from '#lobby/base/screens/openFeature';
import { UserData } from '#session/userData';
import { askComeback, claimComeback, readGift } from './replies';
import { Command, Stage, VALID } from './wire';

const EGG = 120268;
const ROSE = 120267;

const editionIcons: Partial<Record<number, string>> = {
  [BaoTiLeiXingID.DVSK]: 'hall:res/texture/parts/bomb-cards',
  [BaoTiLeiXingID.VQSK]: 'hall:res/texture/parts/cup-cards',
  [BaoTiLeiXingID.TPMJ]: 'hall:res/texture/parts/tiles',
};

/** The letter that welcomes a player back, with a gift in it. */
@component('natureBackGift')
export class NatureBackGift extends fields(baseUI, {
  envelope: Node,
  letter: Skeleton,
  nickname: Label,
  days: Label,
  giftLayer: Node,
  gameIcon: Sprite,
  prizes: Node,
}) {
  private isClaiming = false;

  override onEnable(): void {
    super.onEnable();
    this.isClaiming = this.envelope.active = this.giftLayer.active = false;
    lobbyAwardController.follow(this, {
      respSkNatureBack_getInfo: reply => this.showLetter(reply),
      respSkNatureBack_getAward: reply => this.takeGift(reply),
    });
    // Only the letter leads out of here, so it must not depend on an answer that may be lost.
    const known = lobbyAwardController.getData('respSkNatureBack_getInfo');
    if (readGift(known).flag === Stage.greeting) this.showLetter(known);
    askComeback(Command.info);
  }

  onBtnOpen(): void {
    if (this.letter.playing?.name !== 'sealed') return;
    playClick();
    this.letter.setAnimation(0, 'opening');
    this.letter.setCompleteListener(({ name }) => {
      if (name !== 'opening') return;
      this.envelope.active = false;
      this.giftLayer.active = true;
    });
  }

  onBtnGetAward(): void {
    playClick();
    this.isClaiming = true;
    showWaiting('领取中');
    lobbyPopUpController.interruptPop();
    claimComeback(Command.takeGift);
  }

  private showLetter(reply: unknown): void {
    const { flag, day, award } = readGift(reply);
    if (flag !== Stage.greeting) {
      this.close();
      return;
    }
    if (this.envelope.active || this.giftLayer.active) return;
    this.envelope.active = true;
    this.letter.setAnimation(0, 'sealed', true);
    this.nickname.text = `${UserData.nickname || (UserData.userId ?? '')} 亲启`;
    this.days.text = `一别${day}天，甚是想念`;
    this.gameIcon.frame = frameAt(editionIcons[GameConfig.baotileixing] ?? art('emblem'));
    const amount = (key: string | number) => `×${award[key] ?? 0}`;
    showPrizes(this.prizes, [
      { picture: goldHeap(award.gold ?? 0), name: '金币', amount: amount('gold') },
      { picture: propPicture(EGG), name: '鸡蛋', amount: amount(EGG) },
      { picture: propPicture(ROSE), name: '玫瑰', amount: amount(ROSE) },
    ]);
  }

  /** False when it was claimed before this opening. */
  private takeGift(reply: unknown): unknown {
    hideWaiting();
    if (!this.isClaiming) return false;
    const { flag, award } = readGift(reply);
    this.isClaiming = false;
    this.close();
    // Otherwise the screen of the tasks lets the popups go on, when it is closed.
    if (flag !== VALID) return lobbyPopUpController.continuePop();
    askComeback(Command.info);
    showAwards(award, () => {
      refreshPurse();
      openFeature('natureBackTask');
    });
  }
}
