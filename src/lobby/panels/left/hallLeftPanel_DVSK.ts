import { component } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { LeftPanelView } from './leftPanelView';

/** The activities of the edition that runs by default. */
@activeUIEmit
@component('HallLeftPanel_DVSK')
export class HallLeftPanel_DVSK extends LeftPanelView {
  protected readonly asksAgain = true;
  protected readonly greetsAlways = true;
}
