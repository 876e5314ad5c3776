import { findProp } from '#lobby/base/props/catalogue/findProp';
import * as ToolProtocol from '#net/services/toolMessages';
import { type Answers, on } from '../../gateway/answers';
import type { Feature } from '../../gateway/Feature';
import type { Player } from '../../gateway/Player';
import { countOf, DOUBLE_BUFF, DOUBLE_CARD, give, propsOf, spend } from '../../gateway/props';
import { numericEntries } from '../../numericEntries';
import { ownedBy, putOn, slotOf, takeOff } from './wardrobe';

const { ReqNewPlayerPropsData, ReqNewUseProps, RespNewPlayerPropsData, RespNewUserProps } = ToolProtocol;

/** A dress is put on, or with count 0 taken off; anything else is spent. */
function use(player: Player, id: number, count: number): boolean {
  const slot = slotOf(id);
  if (slot) return count ? putOn(player, id, slot) : takeOff(player, id, slot);
  // What the catalogue does not know is a mark, such as that of a pack which is sold only once.
  if (!findProp(id)) return false;
  const owned = propsOf(player);
  if (id !== DOUBLE_CARD) return spend(owned, id, count);
  // One buff at a time: a second card would be wasted.
  const isDone = !countOf(owned, DOUBLE_BUFF) && spend(owned, id, 1);
  if (isDone) give(owned, DOUBLE_BUFF, 1);
  return isDone;
}

const FAILED = 1;

const answers: Answers = [
  on(ReqNewPlayerPropsData, ({ askid }, { player }) => {
    const { counted, dresses, worn, charm } = ownedBy(player);
    return new RespNewPlayerPropsData({
      askid,
      flag: RespNewPlayerPropsData.FLAG.SUCCESS,
      prop_info: numericEntries(counted).map(([props_id, props_count]) => ({ props_id, props_count })),
      time_props_info: numericEntries(dresses).map(([time_props_id, { end }]) => ({
        time_props_id,
        time: end,
      })),
      dress_info: numericEntries(worn).map(([dress_type, dress_propid]) => ({ dress_type, dress_propid })),
      yb: player.diamonds,
      charm,
    });
  }),

  on(ReqNewUseProps, ({ askid, count, propid }, { player, world }) => {
    const isDone = use(player, propid, count);
    if (isDone) world.rooms.tableOf(player)?.play?.propsChanged(player);
    return new RespNewUserProps({ askid, flag: isDone ? RespNewUserProps.FLAG.SUCCESS : FAILED });
  }),
];

/** Shows a player his props, and lets him wear and use them. */
export const inventory: Feature = { answers: { lobby: answers } };
