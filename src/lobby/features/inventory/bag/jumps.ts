/*
 * Leads from a prop to the place where it is used or had. A prop's `jump` name or a card face's id
 * picks a function, which opens a screen, tells another part of the lobby to do so, or shows that
 * the season or activity is over. A refusal leaves the bag open.
 */
import { pfbm } from '#framework/ui/pfbm';
import { UIEmit } from '#framework/uibus/uiEmit';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { showWaiting } from '#lobby/base/boxes/waits';
import { LOADING } from '#lobby/base/entries/way';
import { openFeature } from '#lobby/base/screens/openFeature';
import { passRuns, rivEvivEdavData, treasureData } from '#lobby/features/season/index';

const SEASON_OVER = '本期diz已结束';
const ACTIVITY_OVER = '活动已结束。';

function closeBag(): void {
  pfbm.async().ui('Bag').close();
}

export function leaveForShop(type = '', zhuangbanType = ''): void {
  openFeature('StoreLayer').callFun('onInitData', { type, zhuangbanType });
  closeBag();
}

function openVip(): void {
  showWaiting(LOADING);
  openFeature('vipInfo');
}

function leaveForPass(refusal: string): void {
  // Returns before the bag is closed, so the player stays where he was and only sees the message.
  if (!passRuns(rivEvivEdavData.getActiveReddot())) return showMessage(refusal);
  closeBag();
  UIEmit.emit('HallBottom', 'onShowRivEvivEdav');
}

/**
 * Gives back a function, so that nothing opens while the table below is being built.
 */
const leaving = (open: () => unknown) => (): void => {
  open();
  closeBag();
};

/** Where a prop's button leads, by the `jump` of its row. */
export const jumps: Partial<Record<string, () => unknown>> = {
  Vip: leaving(openVip),
  auditionRankLayer: leaving(() => openFeature('auditionRankLayer').callFun('onRestData')),
  ExchangeLayer: leaving(() => openFeature('ExchangeLayer')),
  RivEvivEdav1: () => showMessage(SEASON_OVER),
  RivEvivEdav2: () => showMessage(SEASON_OVER),
  RivEvivEdav3: () => leaveForPass(ACTIVITY_OVER),
  // `openAct` is read at the tap, so the answer follows the activity's state at that moment.
  TreasureView: () => (treasureData.openAct ? openFeature('TreasureView') : showMessage(ACTIVITY_OVER)),
};

const cardBackSources: Partial<Record<number, () => void>> = {
  120353: () => showMessage(SEASON_OVER),
  120371: () => showMessage(SEASON_OVER),
  120386: () => showMessage(ACTIVITY_OVER),
  // Asks for the same pass as `RivEvivEdav3` does, but refuses with the season's message.
  120392: () => leaveForPass(SEASON_OVER),
  120394() {
    if (!treasureData.openAct) return showMessage(ACTIVITY_OVER);
    UIEmit.emit('HallLeftPanel', 'onBtnTreasure');
    closeBag();
  },
};

/** Leads to where a card face is had. Those of no season come with a VIP level. */
export const goForCardBack = (id: number): void => (cardBackSources[id] ?? openVip)();
