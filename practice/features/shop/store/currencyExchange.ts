import { allProps } from '#lobby/base/props/catalogue/findProp';
import type { Prop } from '#lobby/base/props/catalogue/prop';
import { counted, grant, timed } from '../../../gateway/goods';
import { diamondsFor, payDiamonds, voucherFor } from '../../../gateway/goods/diamondPayment';
import { payGold } from '../../../gateway/goods/goldPayment';
import { handOver } from '../../../gateway/goods/handOver';
import { type Goods, goodsWithId, termsOf } from '../../../gateway/goods/sell';
import type { Player } from '../../../gateway/Player';
import { accepted, forPlayer, refused } from '../../../gateway/web/forPlayer';
import type { Pages } from '../../../gateway/web/pages';

const MOST = 9999;
const DRESS_DAYS = 30;
const NO_DIAMONDS = '钻石不足';
const WRONG_VOUCHER = '抵用券不可用';
const WRONG_COUNT = '请输入正确的购买数量';

/** Each of these answers why it could not be done, or nothing. */
function exchangeGoods(player: Player, goods: Goods, count: number, voucher?: number): string | undefined {
  // Their limits are per purchase.
  if (count > 1 && goods.refusal) return WRONG_COUNT;
  const refusal = goods.refusal?.(player, {});
  if (refusal) return refusal;
  const price = diamondsFor(termsOf(goods, player).fen);
  if (voucher && voucher !== voucherFor(player, price)) return WRONG_VOUCHER;
  if (!payDiamonds(player, price * count, voucher)) return NO_DIAMONDS;
  // A bonus may be for the first only.
  for (let i = 0; i < count; i++) handOver(player, goods, termsOf(goods, player));
}

function exchangeProp(player: Player, prop: Prop, count: number, voucher?: number): string | undefined {
  const { id, type: isDress, buyType, price = 0 } = prop;
  const costsDiamonds = isDress || buyType === 'zuanshi';
  if (voucher && !(costsDiamonds && voucher === voucherFor(player, price))) return WRONG_VOUCHER;
  if (costsDiamonds) {
    if (!payDiamonds(player, price * count, voucher)) return NO_DIAMONDS;
  } else {
    const refusal = payGold(player, price * count);
    if (refusal) return refusal;
  }
  grant(player, [isDress ? timed(id, DRESS_DAYS * count) : counted(id, count)]);
}

function exchange(player: Player, id: number, count: number, voucher?: number): string | undefined {
  if (!Number.isInteger(count) || count < 1 || count > MOST) return WRONG_COUNT;
  const goods = goodsWithId(id);
  if (goods?.isExchanged) return exchangeGoods(player, goods, count, voucher);
  // Some free props share the id of one that costs something.
  const prop = allProps().find(({ exchangeid, price }) => exchangeid === id && price);
  return prop ? exchangeProp(player, prop, count, voucher) : '商品不存在';
}

/** Sells for the player's own gold or diamonds, at once and without a delivery. */
export const currencyExchange: Pages = {
  'POST /currencyexchange/exchange': forPlayer((player, { goodsid, num, deductid }) => {
    const refusal = exchange(player, Number(goodsid), Number(num), Number(deductid) || undefined);
    if (refusal) return refused(refusal);
    player.world.notices.exchanged.tell(player);
    return accepted(undefined, '购买成功');
  }),
};
