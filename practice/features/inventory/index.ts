import { ToolProtocol } from '#net/services/ToolProtocol';
import { type Answers, on } from '../../gateway/answers';
import type { Feature } from '../../gateway/Feature';
import {
  countOf,
  DOUBLE_BUFF,
  DOUBLE_CARD,
  type Dress,
  give,
  listed,
  type Props,
  propsOf,
  spend,
} from '../../gateway/props';

const { ReqNewPlayerPropsData, ReqNewUseProps, RespNewPlayerPropsData, RespNewUserProps } = ToolProtocol;

/** Puts a dress on, or with count 0 takes it off. */
function wear({ worn }: Props, id: number, { type }: Dress, count: number): void {
  if (count) worn[type] = id;
  else if (worn[type] === id) delete worn[type];
}

function use(owned: Props, id: number, count: number): boolean {
  if (id !== DOUBLE_CARD) return spend(owned, id, count);
  // One buff at a time: a second card would be wasted.
  const isDone = !countOf(owned, DOUBLE_BUFF) && spend(owned, id, 1);
  if (isDone) give(owned, DOUBLE_BUFF, 1);
  return isDone;
}

const FAILED = 1;

const answers: Answers = [
  on(ReqNewPlayerPropsData, ({ askid }, { player }) => {
    const { counted, dresses, worn, charm } = propsOf(player);
    return new RespNewPlayerPropsData({
      askid,
      flag: RespNewPlayerPropsData.FLAG.SUCCESS,
      prop_info: listed(counted).map(([props_id, props_count]) => ({ props_id, props_count })),
      time_props_info: listed(dresses).map(([time_props_id, { end }]) => ({ time_props_id, time: end })),
      dress_info: listed(worn).map(([dress_type, dress_propid]) => ({ dress_type, dress_propid })),
      yb: player.diamonds,
      charm,
    });
  }),

  on(ReqNewUseProps, ({ askid, count, propid }, { player, world }) => {
    const owned = propsOf(player);
    const dress = owned.dresses[propid];
    if (dress) wear(owned, propid, dress, count);
    const isDone = dress || use(owned, propid, count);
    if (isDone) world.rooms.tableOf(player)?.play?.propsChanged(player);
    return new RespNewUserProps({ askid, flag: isDone ? RespNewUserProps.FLAG.SUCCESS : FAILED });
  }),
];

/** Shows a player his props, and lets him wear and use them. */
export const inventory: Feature = { answers: { lobby: answers } };
