import { component, fields, Node } from '#engine';
import { baseUI } from '#framework/views/baseUI';
import type { Awards } from '#lobby/base/boxes/awards';
import { showAwards } from '#lobby/base/boxes/showAwards';
import { goldHeap, type Prize, propPicture, showPrizes } from '#lobby/base/offer/index';
import { PropConfig } from '#lobby/base/props/propConfig';
import { refreshPurse } from '#lobby/base/purchase/index';
import { upgradeGiftController } from './upgradeGiftController';

/** From left to right: the service's word for each prize, and its key in the reward popup. */
const PLACES = [
  ['brick', 120270],
  ['gold', 'gold'],
  ['tea', 120265],
] as const;

const gifts = (): [key: number | 'gold', count: number][] =>
  PLACES.flatMap(([word, key]) => {
    const award = upgradeGiftController.known.awards.filter(({ type }) => type === word).at(-1);
    return award ? [[key, award.count]] : [];
  });

const prizeOf = (key: number | 'gold', count: number): Prize =>
  key === 'gold'
    ? { picture: goldHeap(count), name: '', amount: `${count}金币` }
    : { picture: propPicture(key), name: '', amount: `${count}${PropConfig.getPropInfo(key)?.name ?? ''}` };

/** Shows what the upgrade of his account has brought the player. He has it already. */
@component('UpgradeGiftLayer')
export class UpgradeGiftLayer extends fields(baseUI, { prizes: Node }) {
  override start(): void {
    showPrizes(
      this.prizes,
      gifts().map(gift => prizeOf(...gift)),
    );
    upgradeGiftController.known.seen?.();
  }

  onBtnShowAward(): void {
    const awards: Awards = Object.fromEntries(gifts());
    showAwards(awards);
    this.onBtnClose();
  }

  override close(): void {
    refreshPurse();
    super.close();
  }
}
