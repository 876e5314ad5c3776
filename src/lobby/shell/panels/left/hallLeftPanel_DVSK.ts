import { component } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { LeftPanelView } from './leftPanelView';

/** The activities of the edition that runs by default. */
@activeUIEmit
@component('HallLeftPanel_DVSK')
export class HallLeftPanel_DVSK extends LeftPanelView {
  protected readonly isCollection = false;
}

declare module '#framework/uibus/views' {
  interface Views {
    hallLeftPanel_DVSK: HallLeftPanel_DVSK;
  }
}
