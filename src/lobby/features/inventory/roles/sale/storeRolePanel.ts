/*
 * Runs the shop's page of roles. Choosing a card passes through `changeRole`, which redraws the
 * figure, the skills and the cards, and asks for an offer if the role can be bought. The offer
 * comes back through `showOffer`, which draws the cards again, as their badges depend on the sale
 * too. News of the player's props also redraws them, and so a role that has been bought loses its
 * buying area.
 */
import { component, fields, Label, Node } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { sells } from '#lobby/base/offer/index';
import { ENDLESS } from '#lobby/base/props/catalogue/prop';
import { lobbyPropController } from '#lobby/base/props/index';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { openRoles } from '../openRoles';
import { RoleCardPanel } from '../roleCardItem';
import { cardsMissingFirst, type RoleCard } from '../roleCards';
import { skillsOf } from '../roleConfig';
import { roleData } from '../roleData';
import { RoleFigure } from '../roleFigure';
import { type Offer, offerOf } from './offerTexts';
import { RoleSeller } from './roleSeller';

/**
 * A role held for a limited time still counts as for sale; only one without an end does not.
 */
const isForSale = ({ endTime }: RoleCard): boolean => endTime !== ENDLESS;

/**
 * Ownership goes first, so an owned role from an activity reads 已拥有 and not 活动限定.
 */
function noteOn(card: RoleCard): string | undefined {
  if (!isForSale(card)) return '已拥有';
  return card.propInfo.right === 'activity' && card.propInfo.from ? '活动限定' : undefined;
}

/** The shop's page of roles. One that is bought here is not put on. */
@component('StoreRolePanel')
export class StoreRolePanel extends fields(RoleSeller, {
  roleCardPanel: RoleCardPanel,
  figure: RoleFigure,
  skills: Label,
  buyArea: Node,
  btnBuy: Node,
  price: Label,
  saleTip: Node,
  tenths: Label,
  listPrice: Label,
}) {
  override onEnable(): void {
    lobbyPropController.follow(this, { NormalPropInfo: () => this.showCards() });
    // Opens on the role in use. If no card is in use, the role chosen earlier stays, or 0 at
    // first.
    this.changeRole(cardsMissingFirst().find(({ isUse }) => isUse)?.id ?? this.roleId);
    this.report(TK_ID.ZW_TK_EVENT_ROLE_SHOP_LAYER, '商城-角色界面曝光');
  }

  onSelectBtn(_touch: unknown, roleId: number): void {
    this.changeRole(roleId);
    this.report(TK_ID.ZW_TK_EVENT_ROLE_SHOP_CARD, '商城-角色界面-人物卡片点击');
  }

  onInfoBtn(): void {
    this.report(TK_ID.ZW_TK_EVENT_ROLE_SHOP_GET_INFO, '商城-角色界面-人物卡片-了解详情点击');
    openRoles(this.roleId);
  }

  onBuyBtn(): void {
    this.report(TK_ID.ZW_TK_EVENT_ROLE_SHOP_UNLOCK, '商城-角色界面-人物卡片-解锁按钮点击');
    this.buyRole();
  }

  protected showOffer({ goodsId: id, price, sale, salePrice }: Offer): void {
    sells(this.btnBuy, { id });
    // For a list price of 168 and a sale price of 68 the button reads 68 during a sale and 168
    // without one.
    this.price.text = `${sale ? salePrice : price} 元解锁`;
    this.saleTip.active = !!sale;
    this.tenths.text = sale ? `${sale.tenths}折` : '';
    this.listPrice.text = `原价${price}元`;
    this.showCards();
  }

  private changeRole(roleId: number): void {
    this.roleId = roleId;
    this.figure.show(roleId);
    this.skills.text = skillsOf(roleId)
      .map(({ name, summary, exVal }) => `${name}：${summary.replace('\n', '')}${exVal ? ` ${exVal}%` : ''}`)
      .join('\n');
    this.showCards();
    // `showCards` has just set `buyArea.active` for the new role, so it must run before this test.
    // An owned role asks for no offer.
    if (this.buyArea.active) this.offer();
  }

  private showCards(): void {
    const cards = cardsMissingFirst();
    this.roleCardPanel.show(cards, card => ({
      isChosen: card.id === this.roleId,
      badge: isForSale(card) ? offerOf(roleData.getSaleInfo(card.id)).sale?.badge : undefined,
      note: noteOn(card),
    }));
    // Also false when the chosen role has no card, as with the initial 0.
    this.buyArea.active = cards.some(card => card.id === this.roleId && isForSale(card));
  }

  private report(event: number, label: string): void {
    reportEvent(event, label, { roleId: this.roleId });
  }
}
