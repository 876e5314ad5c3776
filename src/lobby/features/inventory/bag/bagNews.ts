import { lobbyPropController } from '#lobby/base/props/index';
import { UserData } from '#session/userData';
import { listOf, TABS, type Tab } from './bagConfig';

/** What is not new on a tab. A card face or bubble that he has once touched is not new when it comes again. */
export const markedOn = (tab: Tab): number[] =>
  tab === 'CardBack' || tab === 'Tips'
    ? lobbyPropController.getAllTouchLocalProp()
    : lobbyPropController.getAllLocalProp();

export function updataRedPoint(tab: Tab, isSkin: boolean): boolean {
  const marked = markedOn(tab);
  return listOf(tab, isSkin).some(({ id }) => UserData.getPropInfo(id) && !marked.includes(id));
}

/** Only what the edition shows counts: the dot of anything else could never be put out. */
export const checkAllRedPoint = (isSkin: boolean): boolean => TABS.some(tab => updataRedPoint(tab, isSkin));
