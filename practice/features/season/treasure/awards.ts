import { findProp } from '#lobby/base/props/catalogue/findProp';
import { NEVER } from '#lobby/base/props/catalogue/prop';
import { BeadPropUrl, FOR_EVER_DAYS } from '#lobby/features/season/treasure/define';
import type { Award } from '#lobby/features/season/treasure/records';
import { counted, gold, grant, ownCounted, timed } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { propsOf } from '../../../gateway/props';
import { huntOf } from './hunt';

export const TOKEN_NAME = '元宝';
const BEAD_NAME = '抽奖宝珠';
export const [RABBIT_FRAME, RABBIT_CARDS] = [120393, 120394];

const award = (type: string, name: string, count: number, id = 0): Award => ({
  id,
  type,
  name: `${name}x${count}`,
  count,
  prefix: '',
  intro: '',
  extra: 0,
});

export const coins = (count: number): Award => award('gold', '金币', count);
export const tokens = (count: number): Award => award('token', TOKEN_NAME, count);
export const beads = (count: number): Award => award('bead', BEAD_NAME, count);
export const props = (id: number, count: number): Award => award('prop', findProp(id)!.name, count, id);

export const dress = (id: number, days = FOR_EVER_DAYS): Award =>
  award('dprop', id === RABBIT_FRAME ? '卯兔头像框' : '卯兔牌面', days, id);

/** A dress that he has for ever is of no more use to him. */
export const ownsForEver = (player: Player, { type, id }: Award): boolean =>
  type === 'dprop' && propsOf(player).dresses[id]?.end >= NEVER;

/** Pays awards so many times over. */
export function pay(player: Player, awards: readonly Award[], times = 1): void {
  for (const { type, id, count } of awards) {
    const amount = count * times;
    if (type === 'token') huntOf(player).tokens += amount;
    else if (type === 'bead') {
      huntOf(player).beads += amount;
      // Who has paid for them must hear of them also after a reload.
      grant(player, [ownCounted(BeadPropUrl, BEAD_NAME, amount)]);
    } else grant(player, [type === 'gold' ? gold(amount) : (type === 'dprop' ? timed : counted)(id, amount)]);
  }
}
