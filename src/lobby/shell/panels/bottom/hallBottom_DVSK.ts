import { component } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { BottomPanelView } from './bottomPanelView';

/** The bottom bar of the edition that runs by default. */
@activeUIEmit
@component('HallBottom_DVSK')
export class HallBottom_DVSK extends BottomPanelView {
  protected readonly isCollection = false;
}

declare module '#framework/uibus/views' {
  interface Views {
    hallBottom_DVSK: HallBottom_DVSK;
  }
}
