import { UserData } from '#session/userData';
import { ENDLESS } from '../props/catalogue/prop';
import { getPropEndTimeStr } from '../props/lasting';
import { PropConfig } from '../props/propConfig';

// Which offers are open to the player. `HallData` offers all of this as its own.

/** The last digit of the lobby's configuration prop tells whether the first purchase was made. */
export function getUserIsFisrtCharge(): boolean {
  const prop = UserData.getPropInfo(PropConfig.lobbyConfigProp);
  if (!prop) return true;
  const { count = 0 } = prop;
  return count !== 0 && count % 10 !== 1;
}

/** Whether the first purchase is offered to a player who has so little. */
export const isShowFisrtCharge = (value: number, limit = 0): boolean =>
  value <= limit && getUserIsFisrtCharge();

/** Whether the player can still buy the lobby's character for ever. */
export function getUserIsRoleFace(): boolean {
  const role = UserData.getPropInfo(PropConfig.rolePropId);
  return !role || getPropEndTimeStr(role.timeend) !== ENDLESS;
}
