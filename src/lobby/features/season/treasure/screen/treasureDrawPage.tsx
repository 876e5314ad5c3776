import { Component, component, fields, Label, localStore, Node, ScrollView, Sprite, Toggle } from '#engine';
import { Format } from '#framework/format/format';
import { fullClock } from '#framework/format/times';
import { refill } from '#kit';
import { moving } from '#lobby/base/offer/index';
import { Countdown } from '#lobby/base/screens/countdown';
import { openFeature } from '#lobby/base/screens/openFeature';
import { faceOf } from '../awardFaces';
import { AwardItem } from '../items/AwardItem';
import { tapped } from '../report';
import { treasureController } from '../treasureController';
import { treasureData } from '../treasureData';

const SKIPS = 'treasureOpenAni';
const GLOW = 'hall:res/texture/daily/slot-glow';

const day = (seconds: number): string => Format.date(seconds * 1000, 'MM月DD日');

/** The best prizes, the dates, and what the next draw costs. */
@component('TreasureDrawPage')
export class TreasureDrawPage extends fields(Component, {
  dates: Label,
  prizes: ScrollView,
  strip: Node,
  freeLook: Node,
  costLook: Node,
  freeTime: Label,
  skip: Toggle,
}) {
  private countdown?: Countdown;

  override onEnable(): void {
    this.skip.isChecked = localStore.getItem(SKIPS) === 'true';
  }

  show(): void {
    const { baseInfo } = treasureData;
    this.dates.text = baseInfo ? `活动时间：\n${day(baseInfo.stime)}-${day(baseInfo.etime)}` : '';
    this.showButton();
    this.prizes.scrollToTop();
    if (this.strip.children.length) return;
    const items = treasureData.getShowAwards().map((prize, i) => (
      <node size={[116, 116]} with={moving('appear', 0.15 + 0.05 * i)}>
        <AwardItem face={faceOf(prize)} hasTip scale={0.9}>
          <Sprite src={GLOW} with={moving('pulse')} />
        </AwardItem>
      </node>
    ));
    refill(this.strip, items);
  }

  showButton(): void {
    const { freeNum, freeAt } = treasureData;
    this.freeLook.active = freeNum > 0;
    this.costLook.active = freeNum <= 0;
    this.freeTime.text = '';
    this.countdown ??= new Countdown(this, left => this.showWait(left));
    this.countdown.stop();
    if (freeNum <= 0 && freeAt) this.countdown.start((freeAt - Date.now()) / 1000, true);
  }

  onToggleDraw({ pressed, isChecked }: Toggle): void {
    if (!pressed) return;
    localStore.setItem(SKIPS, String(isChecked));
    tapped('BTN_DRAW_SKIP_ANI', '点击跳过动画');
  }

  onBtnRewards(): void {
    tapped('BTN_ALL_AWARD', '点击全部奖励按钮');
    openFeature('TreasureShowDialogView').callFun('showPrizes');
  }

  onBtnLog(): void {
    tapped('BTN_LOG', '点击抽奖记录');
    openFeature('TreasureShowDialogView').callFun('showLog');
  }

  private showWait(left: number): void {
    if (left > 0) {
      this.freeTime.text = `${fullClock(left)}后免费`;
      return;
    }
    treasureData.freeAt = 0;
    this.showButton();
    treasureController.sendReqRed();
  }
}
