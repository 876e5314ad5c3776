/*
 * Ties the panels of the role screen together. Taps on cards and events from the panels end here;
 * the chosen role is written to roleData.selectRoleId, and the panels are then drawn from it.
 * changeRole redraws everything for another role, while refresh updates what may change for the
 * same one.
 */
import { component, fields } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Closable } from '#framework/views/closable';
import { playClick } from '#lobby/base/data/soundConfig';
import { ENDLESS } from '#lobby/base/props/catalogue/prop';
import { lobbyPropController } from '#lobby/base/props/index';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { RoleCardPanel } from '../roleCardItem';
import { cardsByQuality } from '../roleCards';
import { roleData } from '../roleData';
import { hasNews } from '../roleNews';
import { type InfoPanel, roleInfoPanel } from './roleInfoPanel';
import { roleSkinPanel } from './roleSkinPanel';
import { roleTopPanel } from './roleTopPanel';

/** Where the player browses the roles. It keeps nothing itself: its panels show `roleData` and the props. */
@activeUIEmit
@component('roleLayer')
export class roleLayer extends fields(Closable, {
  top: roleTopPanel,
  roleCardPanel: RoleCardPanel,
  skin: roleSkinPanel,
  info: roleInfoPanel,
}) {
  override onEnable(): void {
    const { selectRoleId: roleId } = roleData;
    reportEvent(TK_ID.ZW_TK_EVENT_ROLE_LAYER, '角色主界面曝光', { roleId });
    // A change of props calls refresh and not changeRole, since the chosen role stays the same.
    lobbyPropController.follow(this, { NormalPropInfo: () => this.refresh() });
    this.changeRole(roleId);
  }

  /**
   * The names other code emits to "roleLayer": roleSkinPanel sends changeInfoPanel, and
   * roleSoundPanel sends setRed after marking a line as played. setRed redraws the cards alone.
   */
  override hears() {
    return {
      changeRole: (roleId: number): void => this.changeRole(roleId),
      changeInfoPanel: (name: InfoPanel): void => this.changeInfoPanel(name),
      getSkillAward: (): void => this.refresh(),
      setRed: (): void => this.showCards(),
    };
  }

  changeRole(roleId: number): void {
    // Must come first, because refresh, the cards and the unlock button read the chosen role from
    // roleData.
    roleData.selectRoleId = roleId;
    this.info.changeRole(roleId);
    this.refresh();
  }

  onSelectBtn(_touch: unknown, roleId: number): void {
    playClick();
    this.changeRole(roleId);
    reportEvent(TK_ID.ZW_TK_EVENT_ROLE_LAYER_TABLE, '角色主界面-页签点击', { roleId });
  }

  private changeInfoPanel(name: InfoPanel): void {
    // The info panel swaps its content, the skin panel zooms and swaps its buttons, and the top
    // panel changes the title. The refresh after it reads the story's red dot again.
    for (const panel of [this.info, this.skin, this.top]) panel.changeInfoPanel(name);
    this.refresh();
  }

  /** Leaves a line that is playing alone. */
  private refresh(): void {
    this.skin.changeRole(roleData.selectRoleId);
    this.info.skillPanel.changeRole(roleData.selectRoleId);
    this.showCards();
  }

  /** A card without news puts out the lobby's dot; only the mascot lights it. */
  private showCards(): void {
    const cards = cardsByQuality();
    // isChosen marks the role being browsed and the badge the role in use; they can be two
    // different cards. A card shows its end time unless that is ENDLESS.
    this.roleCardPanel.show(cards, ({ id, endTime, isOwn, isUse }) => ({
      isChosen: id === roleData.selectRoleId,
      isRed: hasNews(id),
      isLocked: !isOwn,
      badge: isUse ? '使用中' : undefined,
      note: endTime === ENDLESS ? undefined : endTime,
    }));
    if (!cards.every(({ id }) => hasNews(id))) this.emit('HallBottom', 'setRoleRed', false);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    roleLayer: roleLayer;
  }
}
