import {
  Button,
  Component,
  component,
  fields,
  Label,
  Node,
  Progress,
  RichText,
  Sprite,
  stopTweens,
  tween,
} from '#engine';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { UrlUtil } from '#framework/format/urlUtil';
import { isTPMJWeChatMode } from '#framework/util/builds';
import { playClick } from '#lobby/base/data/soundConfig';
import { openFeature } from '#lobby/base/screens/openFeature';
import { openShop } from '#lobby/base/screens/openScreen';
import { growthOf, type LevelData } from './levels';

/** The player's own level, and how far it is to the next. */
@component('curLvPanel')
export class CurLvPanel extends fields(Component, {
  lvIcon: Sprite,
  desRichText: RichText,
  expProgress: Progress,
  expProgressLabel: Label,
  becomeVipBtn: Node,
  upVipBtn: Button,
}) {
  override onDestroy(): void {
    stopTweens(this.expProgress);
  }

  setData(data: LevelData): void {
    const { lv } = data;
    const { share, label, missing } = growthOf(data);
    loadRemoteImage(this.lvIcon, UrlUtil.getVipInfoUrl(lv), 'hall');
    this.becomeVipBtn.active = lv <= 0;
    this.upVipBtn.node.active = lv > 0;
    this.upVipBtn.interactable = missing !== undefined;
    this.expProgressLabel.text = label;
    this.desRichText.text =
      missing === undefined
        ? '已满级'
        : `再获得${missing}点成长值<br/>即可提升至<b><color=#FFE49A>会员${lv + 1}</color></b>`;
    stopTweens(this.expProgress);
    tween(this.expProgress).to(0.4, { progress: share }, 'cubicOut').start();
  }

  onBecomeVipBtn(): void {
    playClick();
    if (isTPMJWeChatMode()) openShop('zuanshi');
    else openFeature('vipUpToLvGiftPack');
  }
}
