import { component, fields, Label, List, type Node } from '#engine';
import { DemoView } from './demoView';

/** A list of a thousand rows: the view gives the number and fills those that come into view. */
@component('DemoList')
export class DemoList extends fields(DemoView, { list: List }) {
  override onLoad(): void {
    super.onLoad();
    this.list.numItems = 1000;
  }

  fillRow(row: Node, index: number): void {
    const write = (name: string, text: string) => {
      const label = row.find(name)?.getComponent(Label);
      if (label) label.text = text;
    };
    write('rank', String(index + 1));
    write('nickname', `湖边听风 ${index + 1}`);
    write('score', `${((1000 - index) * 12800).toLocaleString('en')}`);
  }

  onBtnVisit(): void {}

  onBtnMoney(): void {}
}
