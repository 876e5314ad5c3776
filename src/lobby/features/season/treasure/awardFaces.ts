import { exactAmount } from '#framework/format/amounts';
import type { Look } from '#lobby/base/boxes/showFace';
import { ENDLESS } from '#lobby/base/props/catalogue/prop';
import { propLook } from '../common/propLook';
import { AWARD_PREFIX, BeadPropUrl, FOR_EVER_DAYS } from './define';
import type { Award } from './records';

/** All that a cell shows of an award. */
export interface PrizeFace {
  look: Look;
  name: string;
  amount: string;
  /** "1" to "4"; anything else looks like "4". */
  grade: string;
  intro: string;
}

const TokenPropUrl = 'res/texture/parts/ingot';
const GrandPropUrl = 'res/texture/shop/gold-6';

const pictures: Partial<Record<string, string>> = {
  gold: 'res/texture/public/gold/gold_1',
  token: TokenPropUrl,
  bead: BeadPropUrl,
};

/** The amount of an award that is had so many times. */
function getPropnum({ type, count }: Award, times = 1): string {
  if (type !== 'dprop') return exactAmount(count * times);
  return count >= FOR_EVER_DAYS ? ENDLESS : `${count * times}天`;
}

function lookOf({ type, id, prefix }: Award): Look {
  const own = pictures[type];
  const look = own ? { picture: own } : propLook(id);
  return prefix === AWARD_PREFIX.PREFIX_1 && !look.spine ? { picture: GrandPropUrl } : look;
}

export const faceOf = (award: Award, times = 1): PrizeFace => ({
  look: lookOf(award),
  name: award.name.split('x')[0],
  amount: getPropnum(award, times),
  grade: award.prefix,
  intro: award.intro,
});

export const tokenFace = (count: number, name = ''): PrizeFace =>
  faceOf({ id: 0, type: 'token', name, count, prefix: '', intro: '', extra: 0 });
