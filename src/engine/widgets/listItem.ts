import { component } from '../component';
import type { List } from './list';
import { Tappable } from './tappable';

/** Makes a row of a `List` answer taps and show that it is selected. */
@component('ListItem')
export class ListItem extends Tappable {
  /** Name of the node below that is shown while the row is selected. */
  selectedMark = 'selected';
  /** The row's index in its list. */
  listId = -1;
  private list: List | null = null;

  show(list: List, index: number, isSelected: boolean): void {
    this.list = list;
    this.listId = index;
    const mark = this.node.find(this.selectedMark);
    if (mark) mark.active = isSelected;
  }

  protected onTapped(): void {
    this.list?.tapped(this);
  }
}
