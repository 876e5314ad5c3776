import { Component, component } from '#engine';
import { UIEmit } from '#framework/uibus/uiEmit';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { playClick } from '#lobby/base/data/soundConfig';
import { askAboutPayment } from '#lobby/base/screens/askService';
import { openFeature } from '#lobby/base/screens/openFeature';
import { openShop } from '#lobby/base/screens/openScreen';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { claim, signIn } from '../awards/claiming';
import { type PassEvent, report } from '../events';
import { TOP_LEVEL } from '../records';
import { rivEvivEdavData } from '../rivEvivEdavData';
import { rivEvivEdavLayer, Tab } from './rivEvivEdavLayer';
import { challengeWays, type TaskWay, weeklyWays } from './taskWays';

function tapped(event: PassEvent): void {
  playClick();
  report(event);
}

/** What the buttons of the battle pass do. */
@component('RivEvivEdavBtnTouch')
export class RivEvivEdavBtnTouch extends Component {
  onBtnInfo(): void {
    tapped('RULE');
    openFeature('rivEvivEdavRule');
  }

  onBtnShop(): void {
    tapped('BUY');
    openFeature('rivEvivEdavShop');
  }

  onBtngetJY(): void {
    tapped('TASK');
    UIEmit.emit('rivEvivEdavLayer', 'checkIndex', Tab.weekly);
  }

  onBtnShopLV(): void {
    tapped('LV');
    if (rivEvivEdavData.getActivePageData().user_lv >= TOP_LEVEL) showMessage('您的等级已满，无须购买。');
    else openFeature('rivEvivEdavLV');
  }

  onBtnShowAward(): void {
    tapped('SHOW');
    openFeature('rivEvivEdavShowAward');
  }

  onBtnGetAward(): void {
    tapped('GETAWARD');
    claim(this, null);
  }

  onBtnSign(): void {
    report('TASK_SIGN');
    signIn(this);
  }

  onBtnTaskWeek(_: unknown, type: string): void {
    this.follow(weeklyWays[type]);
  }

  onBtnTaskChallenge(_: unknown, type: string): void {
    this.follow(challengeWays[type]);
  }

  onBtnTopUI(_: unknown, page: 'gold' | 'zuanshi'): void {
    openShop(page);
  }

  onServiceBtn(): void {
    askAboutPayment();
  }

  private follow(way?: TaskWay): void {
    if (!way) return;
    tapped(way.event);
    if (way.to === 'shop') return openShop('zuanshi');
    if (way.to === 'audition') openFeature('auditionRankLayer').callFun('onRestData');
    else lobbyToolUtil.jumpOtherLayer({ gameid: way.to });
    this.getComponent(rivEvivEdavLayer)?.close();
  }
}
