import type { Component } from '#engine';
import { pfbm } from '#framework/ui/pfbm';
import { UIEmit } from '#framework/uibus/uiEmit';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { LOADING } from '#lobby/base/entries/way';
import { refreshPurse } from '#lobby/base/purchase/index';
import type { OnReply } from '#lobby/base/requests/answers';
import { openFeature } from '#lobby/base/screens/openFeature';
import { visitState } from '#session/visit';
import { type PassEvent, report } from '../events';
import { Privilege, RewardId } from '../records';
import { DISPLAY_ORDER, getLvAward, type Reward } from '../rewards';
import { rivEvivEdavController } from '../rivEvivEdavController';
import { rivEvivEdavData } from '../rivEvivEdavData';
import type { AwardRow, AwardRows } from './rivEvivEdavawardBox';

const KEYS: Partial<Record<number, string>> = { [RewardId.gold]: 'gold', [RewardId.diamonds]: 'zuanshi' };

const rowOf = (rewards: readonly Reward[]): AwardRow => ({
  ...rewards.map(({ propid, propnum }) => ({ key: KEYS[propid] ?? propid, value: propnum })),
  isOrder: true,
});

export const reloadPage = (): void => void UIEmit.emit('rivEvivEdavLayer', 'updateView');

/** The wait layer comes a moment too late to stop a second tap. */
const claiming = visitState(() => ({ isAsking: false }));

function askBehindWait<T>(
  view: Component,
  ask: (answer: OnReply<T>) => void,
  accepted: (data?: T) => void,
): void {
  if (claiming.isAsking) return;
  claiming.isAsking = true;
  showWaiting(LOADING);
  ask((code, data, reply) => {
    claiming.isAsking = false;
    hideWaiting();
    if (!view.isValid) return false;
    if (code === 0) accepted(data);
    else showMessage(reply?.message);
  });
}

/** `unlockEvent` is reported when the second row leads him to the shop. */
function showRows(rows: AwardRows, unlockEvent: PassEvent): void {
  const unlock = () => {
    openFeature('rivEvivEdavShop');
    report(unlockEvent);
  };
  pfbm
    .async()
    .ui('rivEvivEdavawardBox')
    .show(() => {
      UIEmit.emit('RivEvivEdavawardBox', 'onUpdateData', rows);
      UIEmit.emit('RivEvivEdavawardBox', 'onAddBtnADCallFunc', rows.premium && unlock);
    })
    .autoTop();
}

/** Claims one award, or with null all that he can. Then a player without a pass also sees what one would add. */
export function claim(view: Component, awardid: number | null): void {
  const page = rivEvivEdavData.getActivePageData();
  askBehindWait<{ propid: number; num: number }[]>(
    view,
    answer => rivEvivEdavController.getAward(awardid, answer),
    (granted = []) => {
      const shown = DISPLAY_ORDER.flatMap(id => granted.filter(({ propid }) => propid === id));
      const base = rowOf(shown.map(({ propid, num }) => ({ propid, propnum: num })));
      const teases = awardid === null && page.privilege === Privilege.none;
      if (shown.length)
        showRows({ base, premium: teases ? rowOf(getLvAward(page)) : undefined }, 'AWARDBOXBTN');
      else showMessage('当前暂无奖励可领取');
      reloadPage();
      refreshPurse();
    },
  );
}

export function signIn(view: Component): void {
  const { privilege, sign_config } = rivEvivEdavData.getActivePageData();
  const expOf = (pass: number): AwardRow => ({ exp: sign_config[pass] ?? 0 });
  askBehindWait(
    view,
    answer => rivEvivEdavController.setSign(answer),
    () => {
      const premium = privilege === Privilege.none ? expOf(Privilege.normal) : undefined;
      showRows({ base: expOf(privilege), premium }, 'AWARDBOXBTN_JY');
      reloadPage();
    },
  );
}
