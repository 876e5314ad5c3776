import { component } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { TopPanelView } from './topPanelView';

/** The top bar of the edition that runs by default, which has the customer service as well. */
@activeUIEmit
@component('HallTopPanel_DVSK')
export class HallTopPanel_DVSK extends TopPanelView {
  protected readonly isCollection = false;
}

declare module '#framework/uibus/views' {
  interface Views {
    hallTopPanel_DVSK: HallTopPanel_DVSK;
  }
}
