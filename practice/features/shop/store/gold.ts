import { GOLD_PER_YUAN, gold, sell } from '../../../gateway/goods';
import { noteGoldPurchase, purchaseBonus } from '../../inventory/roles/skills';

const HEAPS = [
  { id: 1476, yuan: 3, jiazeng: 0 },
  { id: 1477, yuan: 8, jiazeng: 0 },
  { id: 1478, yuan: 30, jiazeng: 5 },
  { id: 1479, yuan: 68, jiazeng: 8 },
  { id: 1480, yuan: 128, jiazeng: 10 },
  { id: 1481, yuan: 328, jiazeng: 12 },
  { id: 1482, yuan: 648, jiazeng: 15 },
];

for (const { id, yuan, jiazeng } of HEAPS) {
  const amount = yuan * GOLD_PER_YUAN;
  sell({
    id,
    shops: [1031, 1050],
    name: `${yuan}万开心豆`,
    yuan,
    items: [gold(amount)],
    attach: player => [
      ...(jiazeng ? [gold((amount * jiazeng) / 100)] : []),
      ...purchaseBonus(player, id, amount),
    ],
    bought: player => noteGoldPurchase(player, id),
    ext: { jiazeng },
    isExchanged: true,
    takesVoucher: true,
  });
}
