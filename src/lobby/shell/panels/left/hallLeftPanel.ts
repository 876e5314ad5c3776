import { component } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { LeftPanelView } from './leftPanelView';

/** The collection edition's activities. */
@activeUIEmit
@component('HallLeftPanel')
export class HallLeftPanel extends LeftPanelView {
  protected readonly isCollection = true;
}

declare module '#framework/uibus/views' {
  interface Views {
    hallLeftPanel: HallLeftPanel;
  }
}
