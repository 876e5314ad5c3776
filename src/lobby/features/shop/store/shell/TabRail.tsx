import { Button, Component, component, fields, Label, Node, Sprite, stopTweens, tween } from '#engine';
import { Badge, RedDot, Text, withTap } from '#kit';
import { shopArt } from '#lobby/base/offer/shopArt';
import { type Tab, tabs } from './tabs';

const TOP = 266;
const STEP = 76;
const INK = { chosen: '#6A3308', other: '#DDF6EE' };

/** The shop's tabs, with a marker that slides to the chosen one. */
@component('StoreTabRail')
export class StoreTabRail extends fields(Component, {
  btnLeftItem: [Button],
  marker: Node,
  redPoint: Node,
  image_first: Node,
}) {
  /** The others close ranks. */
  hide(keys: readonly string[]): void {
    let place = 0;
    for (const [i, { node }] of this.btnLeftItem.entries()) {
      node.active = !keys.includes(tabs[i].key);
      if (node.active) node.y = TOP - STEP * place++;
    }
  }

  choose(tab: Tab): void {
    const chosen = this.btnLeftItem[tabs.indexOf(tab)];
    for (const button of this.btnLeftItem) {
      const { node } = button;
      button.interactable = button !== chosen;
      node.getComponentInChildren(Label)!.color = button === chosen ? INK.chosen : INK.other;
      // No line lies above the first tab, or along the marker.
      node.find('line')!.active = node.y !== TOP && button !== chosen && node.y !== chosen.node.y - STEP;
    }
    const { marker } = this;
    stopTweens(marker);
    if (marker.active) tween(marker).to(0.14, { y: chosen.node.y }, 'cubicOut').start();
    else marker.y = chosen.node.y;
    marker.active = true;
  }
}

const TabButton = ({ tab: { key, label, icon }, index }: { tab: Tab; index: number }) => {
  const tap = { on: 'onBtnLeftUI', data: key, greys: false };
  return (
    <node {...withTap(tap, { name: `btnLeftItem${index}`, size: [200, STEP], at: [0, TOP - index * STEP] })}>
      <Sprite name="line" src={shopArt('rail-line')} at={[0, STEP / 2]} active={false} />
      <Sprite src={icon} size={[46, 46]} at={[-57, 0]} />
      <Text
        style="lightStrong"
        fontSize={28}
        color={INK.other}
        text={label}
        anchor={[0, 0.5]}
        at={[-24, 0]}
      />
      {key === 'tehui' ? <RedDot name="redPoint" at={[76, 20]} active={false} /> : null}
      {key === 'zuanshi' ? (
        <Badge name="image_first" text="首充" scale={0.85} at={[70, 20]} active={false} />
      ) : null}
    </node>
  );
};

export const TabRail = () => (
  <Sprite name="rail" component={StoreTabRail} src={shopArt('rail')} size={[200, 620]} at={[-546, -46]}>
    <Sprite name="marker" src={shopArt('rail-on')} at={[11, TOP]} active={false} />
    {tabs.map((tab, index) => (
      <TabButton tab={tab} index={index} />
    ))}
  </Sprite>
);
