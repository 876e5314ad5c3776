import { isTPMJ } from '#framework/util/builds';
import { DressType } from './catalogue/prop';
import { PropConfig } from './propConfig';

const dressTables = [
  PropConfig.lobbyFashionBgProp,
  PropConfig.gameFashionBgProp,
  PropConfig.gameTipsProp,
  PropConfig.roleProp,
];

/** Where the catalogue marks none. */
const unmarked: Record<number, number> = { [DressType.headFrame]: 10, [DressType.tableBackground]: 1000 };

/** For each dress type the prop that a player wears as long as he has chosen no other. */
export function defaultDress(): [type: number, id: number][] {
  const props = dressTables.flatMap(table => Object.values(table));
  return Object.values(DressType).map(type => {
    const mark = isTPMJ() && type === DressType.lobbyBackground ? 'isTPMJDef' : 'isDef';
    return [type, props.find(prop => prop.type === type && prop[mark])?.id ?? unmarked[type]];
  });
}
