import {
  Component,
  component,
  engineEvents,
  Frame,
  fields,
  Node,
  RichText,
  Sprite,
  stopTweens,
  tween,
} from '#engine';
import { marqueePlace, runHorseController } from './runHorseController';

/** At the left, where a loudspeaker stands, or the badge of a VIP player. */
const HEAD = 72;
/** Half of what is seen of the line, when the place has no width of its own. */
const HALF = 400;

/** A line that runs through once. */
@component('runHorse')
export class runHorse extends fields(Component, {
  /** By VIP level. */
  lvHuiZhangList: [Frame],
  ZW_Text_Node: Node,
  ZW_Horse_Text: RichText,
  ZW_Vip_Icon: Sprite,
}) {
  override onEnable(): void {
    const { horseType, msg, vip } = runHorseController.getNowShowHorse() ?? {};
    if (!horseType) return this.hide();
    const badge = horseType === 'vip' && vip !== undefined ? this.lvHuiZhangList[vip] : undefined;
    this.ZW_Vip_Icon.node.active = !!badge;
    if (badge) this.ZW_Vip_Icon.frame = badge;
    this.ZW_Horse_Text.node.active = !!msg;
    this.ZW_Horse_Text.text = msg ?? '';
    this.fit();
    engineEvents.on('resize', this.fit, this);
    this.run();
  }

  override onDisable(): void {
    engineEvents.off('resize', this.fit, this);
  }

  private fit(): void {
    this.node.width = marqueePlace()?.width || 2 * HALF + HEAD;
  }

  private run(): void {
    const half = (this.node.width - HEAD) / 2;
    const line = this.ZW_Text_Node;
    stopTweens(line);
    line.setPosition(half, 0);
    tween(line)
      .to(runHorseController.getShowTime(), { x: -half - this.ZW_Horse_Text.node.width })
      .call(() => this.hide())
      .start();
  }

  private hide(): void {
    this.node.active = false;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    runHorse: runHorse;
  }
}
