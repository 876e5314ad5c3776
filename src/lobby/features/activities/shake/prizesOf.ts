import { art } from '#kit';
import { goldHeap, type Prize, propPicture } from '#lobby/base/offer/index';
import { PropConfig } from '#lobby/base/props/propConfig';
import type { ShakePrize } from './shakeAct';

/** The service only names the prop. */
const pictureOf = (name: string): string =>
  propPicture(Object.values(PropConfig.lobbyNormalProp).find(prop => prop?.name === name)?.id) ??
  art('icon-gift');

/** The gold, and the first of the extras. */
export function prizesOf({ money, ext: [extra] }: ShakePrize): Prize[] {
  const prizes: Prize[] = [{ picture: goldHeap(money), name: '金币', amount: String(money) }];
  if (extra?.type === 'prop')
    prizes.push({ picture: pictureOf(extra.name), name: '额外赠送', amount: extra.name });
  if (extra?.type === 'ticket')
    prizes.push({ picture: propPicture(PropConfig.propDebrisId), name: '福利券', amount: `x${extra.cnt}` });
  return prizes;
}
