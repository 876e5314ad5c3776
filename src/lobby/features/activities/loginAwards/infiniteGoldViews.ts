import { component, fields, Node } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { baseUI } from '#framework/views/baseUI';
import { showRules } from '#lobby/base/boxes/showSpecialBox';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { playClick } from '#lobby/base/data/soundConfig';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { reportEvent } from '#lobby/base/tools/reportEvent';

const Poster = { game: 1, gold: 2 } as const;

const RULES = [
  '1、无限金币只在首日有效；',
  '2、首日触发破产即立即生效，当对局金币不足时，立即自动补足3000金币；',
  '3、当无限金币次数消耗完毕，或者超过24小时后将不再享有无限金币补足权益，亲爱的玩家敬请留意;',
  '4、本产品在法律允许范围内拥有对活动的解释权力。',
];

const goToGame = (): void => void lobbyToolUtil.jumpOtherLayer({ gameid: GameIDList.DVDDZ });

/** Tells of the gold without end on a player's first day in the landlord game. */
@component('infiniteGold')
export class InfiniteGold extends baseUI {
  onGotGame(): void {
    playClick();
    reportEvent(TK_ID.ZW_TK_EVENT_DVDDZ_INFINITE_COIN_BTN_IMAGE, '大厅无限金币介绍体验按钮');
    goToGame();
  }
}

/** Invites to that game with one of two posters. */
@component('infiniteGoldGuide')
export class InfiniteGoldGuide extends fields(baseUI, { bg1: Node, bg2: Node }) {
  override onEnable(): void {
    super.onEnable();
    this.showByType(Poster.game);
  }

  showByType(type: number): void {
    if (type !== Poster.game && type !== Poster.gold) return;
    this.bg1.active = type === Poster.game;
    this.bg2.active = type === Poster.gold;
    if (this.bg1.active) reportEvent(TK_ID.ZW_TK_EVENT_DVDDZ_GUIDE_SHOW, '拍脸图曝光');
  }

  onGotGame(): void {
    if (this.bg1.active) reportEvent(TK_ID.ZW_TK_EVENT_DVDDZ_GUIDE_BTN_GOTO, '引导体验按钮');
    goToGame();
    this.onBtnClose();
  }

  onBtnTips(): void {
    playClick();
    showRules(RULES);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    infiniteGoldGuide: InfiniteGoldGuide;
  }
}
