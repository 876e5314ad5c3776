import { cardBacks } from '#lobby/base/props/catalogue/cardBacks';
import { findProp } from '#lobby/base/props/catalogue/findProp';
import { DressType, FOR_EVER } from '#lobby/base/props/catalogue/prop';
import { chatPacks } from '#lobby/base/props/catalogue/tableTalk';
import { vipLevel } from '../../gateway/charges';
import { grant, timed } from '../../gateway/goods';
import type { Player } from '../../gateway/Player';
import { currentProps, hasDress, isLent, type Props } from '../../gateway/props';
import { numericEntries } from '../../numericEntries';

/** The VIP level from which the members' head frame and card faces are the player's. */
const MEMBER_DRESS = { 120182: 1, 120339: 5, 120340: 8, 120341: 10 };

/** His props of this moment, with what his VIP level has brought him. */
export function ownedBy(player: Player): Props {
  for (const [id, level] of numericEntries(MEMBER_DRESS))
    if (vipLevel(player) >= level) grant(player, [timed(id, FOR_EVER)]);
  return currentProps(player);
}

/** Where a prop is worn. The catalogue files the seasons' card faces and the chat packs under the head frames. */
export function slotOf(id: number): number | undefined {
  if (chatPacks.some(pack => pack.id === id)) return undefined;
  return cardBacks.some(face => face.id === id) ? DressType.cardBack : findProp(id)?.type;
}

/** False when he may not wear it. */
export function putOn(player: Player, id: number, slot: number): boolean {
  const { worn } = ownedBy(player);
  const mayWear = hasDress(player, id) || isLent(player, id);
  if (mayWear) worn[slot] = id;
  return mayWear;
}

/** Never refused: the client also takes off what has just ended. */
export function takeOff(player: Player, id: number, slot: number): true {
  const { worn } = ownedBy(player);
  if (worn[slot] === id) delete worn[slot];
  return true;
}
