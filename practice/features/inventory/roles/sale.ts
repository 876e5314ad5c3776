import { FOR_EVER, NEVER } from '#lobby/base/props/catalogue/prop';
import { WHITE_LADY } from '#lobby/features/inventory/roles/roleConfig';
import { ROLE_SHOP, type SaleRow } from '#lobby/features/inventory/roles/roleReplies';
import { timeText } from '../../../gateway/calendar';
import { DAY, HOUR } from '../../../gateway/clock';
import { sell, timed } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { propsOf } from '../../../gateway/props';
import { stateOf } from '../../../gateway/stateOf';

const ON_SALE = { id: 2701, yuan: 68 };
const REGULAR = { id: 2702, yuan: 168 };
const SALE_LASTS = 6 * DAY + 3 * HOUR;

/** Each player has a sale of his own, from his first visit on. */
const windowOf = stateOf('roleSale', ({ world }: Player) => {
  const now = world.clock.now();
  return { start: now - DAY, end: now + SALE_LASTS };
});

function isSaleOver(player: Player): boolean {
  const { start, end } = windowOf(player);
  const now = player.world.clock.now();
  return now < start || now > end;
}

for (const offer of [ON_SALE, REGULAR]) {
  sell({
    ...offer,
    shops: [ROLE_SHOP],
    name: '角色白娘子',
    items: [timed(WHITE_LADY, FOR_EVER)],
    refusal(player) {
      if (propsOf(player).dresses[WHITE_LADY]?.end === NEVER) return '您已永久拥有该角色';
      return offer === ON_SALE && isSaleOver(player) ? '限时特惠已结束' : undefined;
    },
  });
}

const row = ({ id, yuan }: typeof REGULAR, st = '', et = ''): SaleRow => ({
  id,
  st,
  et,
  ext: { propId: WHITE_LADY, price: REGULAR.yuan, salePrice: yuan },
});

/** The sale comes first: the client takes the first row that fits, and the one without times always does. */
export function saleRows(player: Player): SaleRow[] {
  const { start, end } = windowOf(player);
  return [row(ON_SALE, timeText(start), timeText(end)), row(REGULAR)];
}
