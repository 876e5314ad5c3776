import { component, fields, Label, Node, Sprite } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { loadSmallBg } from '#framework/bundles/loadImages';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { art } from '#kit';
import { PriceTag, type Prize, sells, shopArt, showPrizes } from '#lobby/base/offer/index';
import { discount, listPrice, TIER_NAMES } from './passTexts';
import { PassView } from './passView';
import type { PassPage, Tier } from './playAwardController';

/** From this room level on the second tier is offered. */
const HIGH_ROOMS = 3;
const POSTERS = ['res/texture/offers/poster-jade', 'res/texture/offers/poster-blue'];

const prizesOf = ({ uses, level, bonusGold }: Tier): Prize[] => [
  { picture: art('icon-refresh'), name: '畅玩次数', amount: `${uses}次` },
  { picture: shopArt('gold-2'), name: '每次补足至', amount: `x${level}` },
  ...(bonusGold ? [{ picture: shopArt('gold-3'), name: '加赠金币', amount: `x${bonusGold}` }] : []),
];

/** The play pass at a table: the one tier that suits the room. */
@activeUIEmit
@component('playAwardInGameLayer')
export class PlayAwardInGameLayer extends fields(PassView, {
  poster: Sprite,
  line: Label,
  prizes: Node,
  listPrice: Label,
  btnBuy: PriceTag,
  sealText: Label,
}) {
  protected readonly events = {
    shown: TK_ID.ZW_TK_EVENT_BTN_GAME_PLAYAWARD_SHOW,
    rules: TK_ID.ZW_TK_EVENT_BTN_GAME_PLAYAWARD_RULE,
    tiers: [
      TK_ID.ZW_TK_EVENT_BTN_GAME_PLAYAWARD_PROP_1,
      TK_ID.ZW_TK_EVENT_BTN_GAME_PLAYAWARD_PROP_2,
      TK_ID.ZW_TK_EVENT_BTN_GAME_PLAYAWARD_PROP_3,
    ],
  };
  private place = 0;

  override onEnable(): void {
    super.onEnable();
    this.whenClosed = undefined;
    this.poster.node.active = false;
  }

  override hears() {
    return {
      reqActiveInfo: this.reqActiveInfo.bind(this),
      setCloseCallback: (closed: () => void): void => {
        this.whenClosed = closed;
      },
    };
  }

  reqActiveInfo(roomLevel: number): void {
    const suited = roomLevel < HIGH_ROOMS ? 0 : 1;
    loadSmallBg(this.poster, POSTERS[suited], 'hall');
    this.load(page => {
      this.place = page.goods[suited] ? suited : 0;
      this.draw(page);
    });
  }

  onBtnBuy(): void {
    this.buyTier(this.page?.goods[this.place]);
  }

  private draw(page: PassPage): void {
    const tier = page.goods[this.place];
    this.poster.node.active = true;
    this.ticker.show(page);
    if (!tier) return;
    this.line.text = `${TIER_NAMES[this.place]} 24小时内自动补足金币`;
    showPrizes(this.prizes, prizesOf(tier));
    this.listPrice.text = listPrice(tier);
    this.sealText.text = discount(tier);
    this.btnBuy.showPrice(tier.goods.parprice / 100);
    sells(this.btnBuy.node, ...this.tiers);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    playAwardInGameLayer: PlayAwardInGameLayer;
  }
}
