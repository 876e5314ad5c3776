import { openFeature } from '#lobby/base/screens/openFeature';

/** Opens the role screen on one role. */
export function openRoles(roleId: number): void {
  openFeature('roleLayer').callFun('changeRole', roleId);
}
