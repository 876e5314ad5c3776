import { Component } from '#engine';
import { pfbm } from '#framework/ui/pfbm';
import { UIEmit } from '#framework/uibus/uiEmit';
import { showNote, USED } from '#lobby/base/boxes/openBoxes';
import { lobbyPropController, PropConfig } from '#lobby/base/props/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { UserData } from '#session/userData';
import { roleData } from '../roles/roleData';
import { keepLastRole, lastRole, storedBombUpTip } from '../roles/roleRecords';
import { askForAwardState, askForSale, askForSkills } from '../roles/roleRequests';
import { takeReplies } from './takeReplies';

/** What the mascot does in every edition: it keeps `roleData` in step with the server and the player's dress. */
export abstract class RoleKeeper extends Component {
  /** The role of the last switch. `useId` can't tell, since it hears of a change first. */
  private switchedTo?: number;

  override start(): void {
    lobbyAwardController.follow(this, this.replies());
    // The dress is followed at the tables too, when the lobby is gone.
    lobbyPropController.follow(
      { className: this.className },
      {
        RolePropId: roleId => this.onRoleDressed(roleId),
        DressPropInfo: () => this.onDress(),
      },
    );
    roleData.isOpenBombUpTip = storedBombUpTip();
    askForSkills();
    askForSale();
  }

  protected replies(): Record<string, (reply: unknown) => void> {
    return takeReplies;
  }

  protected onDress(): void {
    for (const { id, maxLv = 0, quality = 0 } of Object.values(PropConfig.roleProp)) {
      roleData.setQuality(quality, id);
      roleData.setLv(maxLv, id);
      roleData.setTotalLv(maxLv, id);
    }
    const worn = UserData.dressPropInfo[PropConfig.roleType]?.props_id;
    this.changeUseRole(PropConfig.roleProp[worn]?.id ?? 0);
    askForAwardState();
  }

  /** A refresh that changes nothing leaves the player with the role that he is looking at. */
  protected changeUseRole(roleId: number): void {
    roleData.useId = roleId;
    if (roleId === this.switchedTo) return;
    this.switchedTo = roleId;
    if (lastRole() !== roleId) keepLastRole(roleId);
    roleData.selectRoleId = roleId;
    UIEmit.emit('roleLayer', 'changeRole', roleId);
  }

  private onRoleDressed(roleId: number): void {
    if (roleId === roleData.useId) return;
    roleData.useId = roleId;
    if (pfbm.isShow('Bag') || pfbm.isShow('roleLayer')) showNote(USED);
  }
}
