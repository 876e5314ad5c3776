import { describe, expect, it, vi } from 'vitest';
import { Button, Label, type Node, type Prefab, Sprite } from '#engine';
import { canvas, pass, tapOn, useHeadlessEngine } from '#engine/testing';
import {
  DropDown,
  NamedRoundButton,
  Page,
  PriceButton,
  RoundButton,
  Selector,
  SignButton,
  Tabs,
  type TapProps,
  Button as TextButton,
} from './index';

useHeadlessEngine();

function show(prefab: Prefab): Node {
  const node = prefab.build();
  canvas().addChild(node);
  return node;
}

it.each([
  ['beside', false, ({ x }: Node) => x],
  ['below', true, ({ y }: Node) => -y],
])('tabs stand in reading order %s each other', (_, vertical, placeOf) => {
  const items = { day: '日榜', week: '周榜', month: '月榜' };
  const tabs = show(<Tabs items={items} vertical={vertical} />).children;
  const read = [...tabs].sort((a, b) => placeOf(a) - placeOf(b));
  expect(read.map(tab => tab.getComponentInChildren(Label)?.text)).toEqual(Object.values(items));
});

it('a plus says beside which currency it stands', () => {
  const said: string[] = [];
  const page = show(<Page money={(_: unknown, currency: string) => said.push(currency)} />);
  const plates = ['icon-coin', 'icon-diamond'].map(icon => page.find(icon)!.parent!);
  for (const plate of plates) plate.getComponentInChildren(Button)!.click();
  expect(said).toEqual(['coin', 'diamond']);
});

it('a button that is not interactable is grey, and deaf to taps', () => {
  const tapped = vi.fn();
  const [on, off] = [true, false].map(interactable => {
    const button = show(<TextButton interactable={interactable} text="领取" on={tapped} />);
    tapOn(button);
    return [button.getComponent(Sprite)!.grey, tapped.mock.calls.length];
  });
  expect([on, off]).toEqual([
    [false, 1],
    [true, 1],
  ]);
});

it.each([TextButton, RoundButton, NamedRoundButton, SignButton, PriceButton])(
  'a button of each type looks off when it is told so, unless it keeps its colours',
  Kind => {
    const isGrey = (tap: TapProps) =>
      show(<Kind icon="help" text="帮助" price="6" {...tap} />).getComponentInChildren(Sprite)!.grey;
    expect([isGrey({ looksOff: true }), isGrey({ looksOff: true, greys: false })]).toEqual([true, false]);
  },
);

describe('a drop-down', () => {
  /** Its list, as it is seen. */
  const optionsOf = (field: Node) =>
    [...field.find('rows')!.find('content')!.children]
      .filter(row => row.activeInHierarchy)
      .map(row => row.getComponentInChildren(Label)!.text + (row.find('tick')!.active ? ' ✓' : ''));

  it('ticks what was tapped, and comes back shut', async () => {
    const field = show(<DropDown />);
    const selector = field.getComponent(Selector)!;
    selector.setOptions(['请选择', '杭州', '宁波', '温州']);
    const open = async () => {
      tapOn(field);
      await pass(50);
      return optionsOf(field);
    };
    expect(await open()).toEqual(['杭州', '宁波', '温州']);
    tapOn(field.find('item_2')!);
    expect([selector.index, selector.caption.text, optionsOf(field)]).toEqual([2, '宁波', []]);
    expect(await open()).toEqual(['杭州', '宁波 ✓', '温州']);
    field.active = false;
    field.active = true;
    expect(optionsOf(field)).toEqual([]);
  });
});
