import { ToolProtocol } from '#net/services/ToolProtocol';
import { type Answers, on } from '../answers';
import { DAY, now } from '../clock';
import type { Player } from '../Player';
import { stateOf } from '../stateOf';

const { ReqNewPlayerPropsData, ReqNewUseProps, RespNewPlayerPropsData, RespNewUserProps } = ToolProtocol;

interface Dress {
  /** The slot that it fills: 31 is the head frame. */
  type: number;
  /** In seconds. */
  end: number;
}

/** What each player owns, for all services that give or take it. */
export const propsOf = stateOf((_: Player) => ({
  /** How many, by prop id. */
  counted: new Map([
    [120265, 12],
    [120346, 1],
    [120350, 3],
    [130042, 860],
  ]),
  /** Props to wear, by id. */
  dresses: new Map<number, Dress>([[120182, { type: 31, end: now() + 30 * DAY }]]),
  /** The prop worn, by slot. */
  worn: new Map([[31, 120182]]),
  charm: 26,
}));

type Props = ReturnType<typeof propsOf>;

/** Takes so many of a prop, or none when there are too few. */
export function spend({ counted }: Props, id: number, count: number): boolean {
  const left = (counted.get(id) ?? 0) - count;
  if (count < 1 || left < 0) return false;
  // The client takes a prop that is listed for one that he owns.
  if (left) counted.set(id, left);
  else counted.delete(id);
  return true;
}

/** Puts a dress on, or with count 0 takes it off. */
function wear({ worn }: Props, id: number, { type }: Dress, count: number): void {
  if (count) worn.set(type, id);
  else if (worn.get(type) === id) worn.delete(type);
}

const FAILED = 1;

export const props: Answers = [
  on(ReqNewPlayerPropsData, ({ askid }, { player }) => {
    const { counted, dresses, worn, charm } = propsOf(player);
    return new RespNewPlayerPropsData({
      askid,
      flag: RespNewPlayerPropsData.FLAG.SUCCESS,
      prop_info: [...counted].map(([props_id, props_count]) => ({ props_id, props_count })),
      time_props_info: [...dresses].map(([time_props_id, { end }]) => ({ time_props_id, time: end })),
      dress_info: [...worn].map(([dress_type, dress_propid]) => ({ dress_type, dress_propid })),
      yb: player.diamonds,
      charm,
    });
  }),

  on(ReqNewUseProps, ({ askid, count, propid }, { player }) => {
    const owned = propsOf(player);
    const dress = owned.dresses.get(propid);
    if (dress) wear(owned, propid, dress, count);
    const isDone = dress || spend(owned, propid, count);
    return new RespNewUserProps({ askid, flag: isDone ? RespNewUserProps.FLAG.SUCCESS : FAILED });
  }),
];
