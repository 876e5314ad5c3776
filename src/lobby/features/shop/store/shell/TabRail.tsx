import { component, fields, Node } from '#engine';
import { Badge, RedDot } from '#kit';
import { Rail, RailTab, RailView } from '#lobby/base/offer/index';
import { type Tab, tabs } from './tabs';

@component('StoreTabRail')
export class StoreTabRail extends fields(RailView, { redPoint: Node, image_first: Node }) {
  hide(keys: readonly string[]): void {
    this.offer(i => !keys.includes(tabs[i].key));
  }

  choose(tab: Tab): void {
    this.mark(tabs.indexOf(tab));
  }
}

export const TabRail = () => (
  <Rail component={StoreTabRail}>
    {tabs.map(({ key, label, icon }, index) => (
      <RailTab index={index} label={label} icon={icon} data={key}>
        {key === 'tehui' ? <RedDot name="redPoint" at={[76, 20]} active={false} /> : null}
        {key === 'zuanshi' ? <Badge name="image_first" text="首充" at={[68, 22]} active={false} /> : null}
      </RailTab>
    ))}
  </Rail>
);
