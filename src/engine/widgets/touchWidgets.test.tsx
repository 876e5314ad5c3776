import { afterEach, describe, expect, it, vi } from 'vitest';
import { Component, component } from '../component';
import { pointer, takeOver } from '../input/pointer';
import type { Touch } from '../input/touch';
import { instantiate } from '../instantiate';
import { type Prefab, part } from '../prefab';
import { canvas, enterScene, pass, useHeadlessEngine } from '../testing';
import { Button } from './button';
import { EditBox } from './editBox';
import { calls, findHandler } from './handler';
import { Label } from './label';
import { Progress } from './progress';
import { RichText } from './richText';
import { Slider } from './slider';
import { Sprite } from './sprite';
import { Toggle, ToggleGroup } from './toggle';

let heard: unknown[][] = [];

@component('TouchedView')
class TouchedView extends Component {
  onBtn(by: unknown, data: unknown) {
    heard.push([by, data]);
  }
  onClose() {
    heard.push(['close']);
    this.node.destroy();
  }
}

const show = (screen: Prefab) => {
  const node = instantiate(screen);
  canvas().addChild(node);
  return node;
};
const tap = (x: number, y = 0) => {
  pointer('start', 1, x, y);
  pointer('end', 1, x, y);
};

describe('widgets under a finger', () => {
  useHeadlessEngine();
  afterEach(() => {
    heard = [];
  });

  it('a button calls the nearest method of its handler name, with the touch and its data', () => {
    const node = show(
      <node component={TouchedView}>
        <node size={[300, 100]} with={[part(Button, { on: calls<TouchedView>('onBtn'), data: 'row' })]}>
          <Sprite
            name="ok"
            at={[100, 0]}
            size={[80, 80]}
            with={[part(Button, { on: calls<TouchedView>('onBtn'), data: '1' })]}
          />
        </node>
      </node>,
    );
    const ok = node.find('ok')?.getComponent(Button) as Button;
    tap(100);
    tap(0);
    ok.click();
    expect(heard).toEqual([
      [expect.objectContaining({ x: 100 }), '1'],
      [expect.anything(), 'row'],
      [null, '1'],
    ]);
    ok.interactable = false;
    tap(100);
    expect(heard).toHaveLength(3);
    expect(ok.getComponent(Sprite)?.grey).toBe(true);
    expect(findHandler(ok.node, 'onBtnMissing')).toBeNull();
  });

  it('a button that is off is grey with its words, but not with another button on it', () => {
    const node = show(
      <Sprite with={[part(Button, { interactable: false })]}>
        <Label text="领取" color="#FFFFFF" greyColor="#4C5450" />
        <Sprite name="help" with={[part(Button)]} />
      </Sprite>,
    );
    const look = () => [
      node.getComponent(Sprite)!.grey,
      node.getComponentInChildren(Label)!.block.lines[0].runs[0].style.color,
      node.find('help')!.getComponent(Sprite)!.grey,
    ];
    const button = node.getComponent(Button)!;
    expect(look()).toEqual([true, '#4C5450', false]);
    button.looksOff = button.interactable = true;
    expect(look()).toEqual([true, '#4C5450', false]);
    button.looksOff = false;
    expect(look()).toEqual([false, '#FFFFFF', false]);
  });

  it('a press shows, and ends with the look from before', async () => {
    const node = show(<Sprite size={[100, 100]} scale={2} color="#FF0080" with={[part(Button)]} />);
    const look = () => [node.scale, node.getComponent(Sprite)?.color];
    pointer('start', 1, 0, 0);
    await pass(100);
    expect(look()).toEqual([1.92, '#e00071']);
    pointer('end', 1, 0, 0);
    await pass(100);
    expect(look()).toEqual([2, '#FF0080']);
    pointer('start', 1, 0, 0);
    await pass(100);
    node.active = false;
    expect(look()).toEqual([2, '#FF0080']);
  });

  it('a button keeps still when its press becomes a scroll, or when the view has just been destroyed', () => {
    const list = show(
      <node size={[400, 400]} component={TouchedView}>
        <node size={[100, 100]} with={[part(Button, { on: calls<TouchedView>('onClose') })]} />
      </node>,
    );
    list.on('touch-move', (t: Touch) => takeOver(t, list));
    pointer('start', 1, 0, 0);
    pointer('move', 1, 0, 12);
    pointer('end', 1, 0, 12);
    expect(heard).toEqual([]);
    tap(0);
    tap(0);
    expect(heard).toEqual([['close']]);
  });

  it('a group keeps one toggle checked and tells taps from code', () => {
    const seen: string[] = [];
    const note = (t: Toggle, data?: unknown) =>
      seen.push(`${data ?? 'group'} ${t.node.name} ${t.isChecked} ${t.pressed}`);
    const node = show(
      <node with={[part(ToggleGroup, { on: note })]}>
        {[1, 2].map(i => (
          <Toggle
            name={`Toggle${i}`}
            at={[i * 100, 0]}
            size={[80, 80]}
            on={note}
            data={i}
            isChecked={i === 1}
          >
            <node name="checkmark" />
          </Toggle>
        ))}
      </node>,
    );
    const [one, two] = (node.getComponent(ToggleGroup) as ToggleGroup).toggles;
    expect(seen).toEqual([]);
    tap(200);
    tap(200);
    two.isChecked = false;
    expect(seen.splice(0)).toEqual(['2 Toggle2 true true', 'group Toggle2 true true']);
    one.isChecked = true;
    one.isChecked = true;
    expect(seen).toEqual(['1 Toggle1 true false', 'group Toggle1 true false']);
    expect([one, two].map(t => t.node.getChildByName('checkmark')?.active)).toEqual([true, false]);
  });

  it('a slider follows the finger past its ends, also inside something that scrolls', () => {
    const node = show(
      <node size={[600, 300]}>
        <Slider size={[200, 16]} bar="bar" on={(s: Slider) => heard.push([s.progress])}>
          <Progress name="bar" bar="fill" total={180}>
            <node name="fill" size={[180, 10]} />
          </Progress>
          <node name="handle" size={[56, 56]} />
        </Slider>
      </node>,
    );
    node.on('touch-move', (t: Touch) => takeOver(t, node));
    pointer('start', 1, -50, 20);
    pointer('move', 1, 0, 20);
    pointer('move', 1, 300, 20);
    pointer('end', 1, 300, 20);
    expect(heard).toEqual([[0.25], [0.5], [1]]);
    expect([node.find('handle')?.x, node.find('fill')?.width]).toEqual([100, 180]);
    (node.getComponentInChildren(Slider) as Slider).progress = 0 / 0;
    expect([heard.length, node.find('handle')?.x]).toEqual([3, -100]);
  });

  it('an edit box takes what its kind and length allow, and shows a password as dots', () => {
    const seen: string[] = [];
    const note = (name: string) => (box: EditBox) => seen.push(`${name} ${box.text}`);
    const node = show(
      <EditBox
        size={[300, 56]}
        kind="number"
        maxLength={4}
        placeholder="请输入密码"
        password
        onBegan={note('began')}
        onChanged={note('changed')}
        onEnded={note('ended')}
      />,
    );
    const box = node.getComponent(EditBox) as EditBox;
    const shown = () => node.getComponentInChildren(Label)?.text;
    expect(shown()).toBe('请输入密码');
    tap(0);
    expect(box.type('12a')).toBe('12');
    expect(box.type('12b')).toBe('12');
    expect(box.type('123456')).toBe('1234');
    node.active = false;
    expect(seen).toEqual(['began ', 'changed 12', 'changed 1234', 'ended 1234']);
    expect(shown()).toBe('●●●●');
  });

  it('the second half of a double tap reaches nothing that the first has laid bare or asked', async () => {
    const button = (on: () => void) => show(<node size={[100, 100]} with={[part(Button, { on })]} />);
    button(() => heard.push(['price']));
    const box = button(() => {
      heard.push(['ok']);
      box.active = false;
      // The first answer brings up another question.
      box.active = heard.length === 1;
    });
    const taps: string[] = [];
    for (const wait of [300, 400, 300, 400, 0]) {
      const before = heard.length;
      tap(0);
      taps.push(heard.slice(before).join() || 'nothing');
      await pass(wait);
    }
    expect(taps).toEqual(['ok', 'nothing', 'ok', 'nothing', 'price']);
    enterScene('next');
    button(() => heard.push(['room']));
    tap(0);
    await pass(400);
    tap(0);
    expect(heard.slice(-2)).toEqual([['price'], ['room']]);
  });

  it('a quick finger near the border of two keys types both, and a slow answer lets no stray tap through', () => {
    const key = (x: number, on: () => void) =>
      show(<node at={[x, 0]} size={[90, 90]} with={[part(Button, { on })]} />);
    key(0, () => heard.push(['1']));
    const price = key(300, () => heard.push(['price']));
    const second = key(100, () => {
      heard.push(['2']);
      if (heard.length < 4) return;
      vi.advanceTimersByTime(500);
      // It now lies on the key itself.
      price.x = 0;
      second.addChild(price);
    });
    for (const x of [40, 60, 40, 60, 60]) tap(x);
    expect(heard.join('')).toBe('1212');
  });

  it('only links that the screen lists can be called from a rich text', () => {
    show(
      <node component={TouchedView}>
        <RichText
          fontSize={20}
          links={{ user: calls<TouchedView>('onBtn') }}
          text="阅读<link=user>《协议》</link>和<link=onClose>《政策》</link>"
        />
      </node>,
    );
    for (let x = -95; x < 100; x += 20) tap(x);
    expect(heard.map(c => c[1])).toEqual(['user', 'user', 'user', 'user']);
  });
});
