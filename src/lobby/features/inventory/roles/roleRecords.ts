import * as read from '#framework/format/read';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { UserData } from '#session/userData';

// What this device keeps of each player's roles. It is read like a reply, since it may be damaged.

const stored = <T>(key: string, reader: read.Reader<T>): T =>
  reader(readLocalDataByNumid(UserData.numid, key));
const store = (key: string, value: unknown): void => saveLocalDataByNumid(UserData.numid, key, value);

const readRoleInfo = read.record({
  /** By role, the lines that he has played. */
  playSounds: read.table(read.table(read.boolean)),
  /** The roles whose story he has opened. */
  introduces: read.table(read.boolean),
  /** He has pressed the lobby's role button. */
  clickRole: read.boolean,
});
const roleInfo = () => stored('roleInfo', readRoleInfo);

/** A line of one of a role's two lists. */
export type LinePlace = [list: number, index: number];

export const hasPlayed = (roleId: number, place: LinePlace): boolean =>
  !!roleInfo().playSounds[roleId]?.[place.join('_')];

export function markPlayed(roleId: number, place: LinePlace): void {
  const { playSounds } = roleInfo();
  playSounds[roleId] = { ...playSounds[roleId], [place.join('_')]: true };
  store('roleInfo', { playSounds });
}

/** Whether he has played all of these lists, which are counted from 0. */
export function hasPlayedAll(roleId: number, lists: unknown[][]): boolean {
  const played = roleInfo().playSounds[roleId] ?? {};
  return lists.every((lines, list) => lines.every((_, index) => played[`${list}_${index}`]));
}

export const hasReadStory = (roleId: number): boolean => !!roleInfo().introduces[roleId];
export const markStoryRead = (roleId: number): void =>
  store('roleInfo', { introduces: { ...roleInfo().introduces, [roleId]: true } });

export const hasClickedRole = (): boolean => roleInfo().clickRole;
export const markRoleClicked = (): void => store('roleInfo', { clickRole: true });

const readModelInfo = read.record({ roleId: read.code, isFirstRegister: read.optional(read.boolean) });

/** The role that was last in use here; -1 for none. */
export const lastRole = (): number => stored('modelInfo', readModelInfo).roleId;
export const keepLastRole = (roleId: number): void => store('modelInfo', { roleId });

/** True once for each player. */
export function takeWelcome(): boolean {
  const { isFirstRegister = true } = stored('modelInfo', readModelInfo);
  if (isFirstRegister) store('modelInfo', { isFirstRegister: false, isFirstRegisterDate: Date.now() });
  return isFirstRegister;
}

export const storedBombUpTip = (): boolean => stored('isOpenBombUpTip', read.boolean);
export const storeBombUpTip = (isOn: boolean): void => store('isOpenBombUpTip', isOn);
