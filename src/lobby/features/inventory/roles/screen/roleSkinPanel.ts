/*
 * Shows the chosen role's figure with its red dots and the buttons to its story and voice lines. A
 * button does not switch panels itself: leadTo plays the sparks and emits changeInfoPanel to
 * roleLayer, which calls back changeInfoPanel here and on the other panels. The switch for the
 * card effect is apart from this and saves its state at once.
 */
import {
  Component,
  component,
  fields,
  Node,
  Skeleton,
  stopTweens,
  Toggle,
  toLocal,
  toScene,
  tween,
} from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { UIEmit } from '#framework/uibus/uiEmit';
import { playClick } from '#lobby/base/data/soundConfig';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { UserData } from '#session/userData';
import { roleData } from '../roleData';
import { RoleFigure } from '../roleFigure';
import { hasNewLines } from '../roleNews';
import { hasReadStory, markStoryRead, storeBombUpTip, storedBombUpTip } from '../roleRecords';
import type { InfoPanel } from './roleInfoPanel';

/**
 * The scenery's scale beside each panel; 1 is the size at rest.
 */
const ZOOM: Record<InfoPanel, number> = { skillPanel: 1, storyPanel: 1.09, soundPanel: 1.17 };

const report = (event: number, label: string): void =>
  reportEvent(event, label, { roleId: roleData.selectRoleId });

/** The role in its scenery, with the ways to its story and its voice. */
@component('roleSkinPanel')
export class roleSkinPanel extends fields(Component, {
  scenery: Node,
  figure: RoleFigure,
  infoBtn: Node,
  infoRed: Node,
  soundBtn: Node,
  soundRed: Node,
  backBtn: Node,
  bombUpTip: Node,
  bombUpTipBtn: Toggle,
  clickEffect: Skeleton,
}) {
  override onLoad(): void {
    this.bombUpTipBtn.isChecked = storedBombUpTip();
  }

  changeRole(roleId: number): void {
    this.figure.show(roleId);
    // The switch for the card effect shows for owned roles alone.
    this.bombUpTip.active = !!UserData.getPropInfo(roleId);
    this.infoRed.active = !hasReadStory(roleId);
    this.soundRed.active = hasNewLines(roleId);
  }

  changeInfoPanel(name: InfoPanel): void {
    // Ends a zoom still under way, so that quick taps do not leave two tweens pulling at the same
    // scale.
    stopTweens(this.scenery);
    tween(this.scenery).to(0.3, { scale: ZOOM[name] }, 'cubicOut').start();
    this.infoBtn.active = this.soundBtn.active = name === 'skillPanel';
    this.backBtn.active = name !== 'skillPanel';
  }

  onFigure(): void {
    this.figure.greet();
  }

  onInfoBtn(): void {
    report(TK_ID.ZW_TK_EVENT_ROLE_BTN_INTRODUCE, '角色主界面-介绍按钮点击');
    // Must come before leadTo, whose event ends in changeRole here and reads the story's record
    // again for the red dot.
    markStoryRead(roleData.selectRoleId);
    this.leadTo('storyPanel', this.infoBtn);
  }

  /**
   * Opening the panel marks nothing as heard; roleSoundPanel records lines one by one as they are
   * played.
   */
  onSoundBtn(): void {
    report(TK_ID.ZW_TK_EVENT_ROLE_BTN_SOUND, '角色主界面-语音按钮点击');
    this.leadTo('soundPanel', this.soundBtn);
  }

  onBackBtn(): void {
    this.leadTo('skillPanel', this.backBtn);
  }

  onBombUpTipBtn({ isChecked, pressed }: Toggle): void {
    // Lets through changes made by a press, so that setting isChecked from code, as onLoad does,
    // is not reported or saved.
    if (!pressed) return;
    playClick();
    report(TK_ID.ZW_TK_EVENT_ROLE_BTN_UP_CARD, '角色主界面-提牌效果按钮点击');
    roleData.isOpenBombUpTip = isChecked;
    storeBombUpTip(isChecked);
  }

  private leadTo(name: InfoPanel, button: Node): void {
    playClick();
    // Takes the button's origin to the scene and from there into this panel, the parent of
    // clickEffect. As the effect does not hang on the button, it plays on when the button is
    // hidden.
    Object.assign(this.clickEffect.node, toLocal(this.node, toScene(button, { x: 0, y: 0 })));
    this.clickEffect.setAnimation(0, 'animation');
    UIEmit.emit('roleLayer', 'changeInfoPanel', name);
  }
}
