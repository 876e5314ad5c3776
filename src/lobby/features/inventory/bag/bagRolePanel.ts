/*
 * Shows the roles that the player owns as cards, with the chosen one as a large figure and either
 * a use button or an in-use mark. The bag view calls `setData` each time the role tab opens. That
 * call and a tap on a card both end in `changeRole`, which draws everything anew from one id.
 */
import { Component, component, fields, Node } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { UIEmit } from '#framework/uibus/uiEmit';
import { playClick } from '#lobby/base/data/soundConfig';
import { ENDLESS } from '#lobby/base/props/catalogue/prop';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { RoleCardPanel } from '../roles/roleCardItem';
import { cardsByQuality } from '../roles/roleCards';
import { MASCOT } from '../roles/roleConfig';
import { RoleFigure } from '../roles/roleFigure';
import { dressRole } from '../roles/roleRequests';
import { markedOn } from './bagNews';

const ownedCards = () => cardsByQuality().filter(({ isOwn }) => isOwn);

/** The bag's tab of the roles that the player owns. */
@component('BagRolePanel')
export class BagRolePanel extends fields(Component, {
  roleCardPanel: RoleCardPanel,
  figure: RoleFigure,
  useBtn: Node,
  inUse: Node,
}) {
  private selectRoleId = MASCOT;

  setData(): void {
    // The role in use comes first. With none in use the last choice stays, which at the start is
    // `MASCOT`.
    this.changeRole(ownedCards().find(({ isUse }) => isUse)?.id ?? this.selectRoleId);
    reportEvent(TK_ID.ZW_TK_EVENT_ROLE_BAG_LAYER, '背包-角色界面曝光', { roleId: this.selectRoleId });
  }

  onSelectBtn(_touch: unknown, roleId: number): void {
    // The news mark goes first, because `changeRole` reads the marks again for the dots on the
    // cards.
    UIEmit.emit('Bag', 'updateRedPoint', roleId);
    this.changeRole(roleId);
  }

  onUseBtn(): void {
    reportEvent(TK_ID.ZW_TK_EVENT_ROLE_BAG_BTN_USE, '背包-角色界面-使用按钮点击', {
      roleId: this.selectRoleId,
    });
    playClick();
    dressRole(this.selectRoleId);
  }

  private changeRole(roleId: number): void {
    this.selectRoleId = roleId;
    const cards = ownedCards();
    this.roleCardPanel.show(cards, ({ endTime, id, isUse }) => ({
      isChosen: id === roleId,
      isRed: !markedOn('Role').includes(id),
      badge: isUse ? '使用中' : undefined,
      note: endTime === ENDLESS ? endTime : `剩余${endTime}`,
    }));
    this.figure.show(roleId);
    // Mark and button exclude each other. An id that is not among the owned cards counts as not in
    // use.
    this.inUse.active = cards.some(({ id, isUse }) => isUse && id === roleId);
    this.useBtn.active = !this.inUse.active;
  }
}
