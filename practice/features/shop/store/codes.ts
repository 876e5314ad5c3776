import * as read from '#framework/format/read';
import { ChargeItemType } from '#lobby/base/tools/chargeItems';
import type { readAwards } from '#lobby/features/shop/store/codes/awardCodeController';
import { Guesses, TOO_OFTEN } from '../../../gateway/Guesses';
import { counted, diamonds, gold, grant, type Item, timed } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { TEA } from '../../../gateway/props';
import { stateOf } from '../../../gateway/stateOf';
import { accepted, forPlayerByArgs, refused } from '../../../gateway/web/forPlayer';
import type { Pages } from '../../../gateway/web/pages';

const CODES = new Map<string, Item[]>([
  ['HUANYING', [gold(50_000), diamonds(10)]],
  ['ZHUOBU88', [timed(120204, 7), counted(TEA, 3)]],
]);

const { PROP_TIME, GOLD, PROP_NORMAL, ZUANSHI } = ChargeItemType;

/** This service has words for the kinds of items. */
const KINDS: Record<number, string> = {
  [PROP_TIME]: 'timeprop',
  [GOLD]: 'gold',
  [PROP_NORMAL]: 'prop',
  [ZUANSHI]: 'diamond',
};

const redeemedBy = stateOf('redeemedCodes', (_: Player): string[] => []);

const guesses = new Guesses<Player>();

export const codes: Pages = {
  'GET /exchangeCode/mobile/exchange': forPlayerByArgs((player, fields) => {
    if (!guesses.allows(player)) return refused(TOO_OFTEN);
    const code = read.text(fields.code).toUpperCase();
    const items = CODES.get(code);
    if (!items) return refused('福利码不存在');
    guesses.forget(player);
    if (redeemedBy(player).includes(code)) return refused('该福利码已使用');
    redeemedBy(player).push(code);
    grant(player, items);
    const awardlist = items.map(({ type, propid, value }) => ({ type: KINDS[type], value, ext: { propid } }));
    return accepted<typeof readAwards>({ awardlist });
  }),
};
