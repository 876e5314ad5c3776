import { component, fields, Node } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { BottomPanelView } from './bottomPanelView';

/** The bottom bar of the edition that runs by default. */
@activeUIEmit
@component('HallBottom_DVSK')
export class HallBottom_DVSK extends fields(BottomPanelView, { storRedPointNode: Node }) {
  protected get shopPoint(): Node {
    return this.storRedPointNode;
  }
}
