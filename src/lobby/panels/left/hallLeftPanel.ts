/*
 * Sets the collection edition's choices: returning players are not asked again, no greeting is
 * forced, and the prize match entry is hidden at start.
 */
import { component } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { LeftPanelView } from './leftPanelView';

/** The collection edition's activities. */
@activeUIEmit
@component('HallLeftPanel')
export class HallLeftPanel extends LeftPanelView {
  protected readonly asksAgain = false;
  protected readonly greetsAlways = false;

  override start(): void {
    super.start();
    this.daJiangSai.active = false;
  }
}
