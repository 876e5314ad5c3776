import {
  Component,
  component,
  fields,
  Label,
  Mask,
  type NodeProps,
  part,
  RichText,
  stopTweens,
  tween,
} from '#engine';
import { DarkPlate, Icon, Text } from '#kit';
import { saleLine, soldToday } from './passTexts';
import type { PassPage } from './playAwardController';

const LINE = 30;
const STEP_SECONDS = 5;
const ROLL_SECONDS = 2;

/** How many passes were sold today, and to whom, one line after the other. */
@component('SalesTicker')
export class SalesTicker extends fields(Component, { leaving: Label, coming: Label, sold: RichText }) {
  private lines: string[] = [];
  private place = 0;

  override onDisable(): void {
    this.restart([]);
  }

  show({ sale_num, scroll_list }: PassPage): void {
    this.sold.text = soldToday(sale_num);
    this.restart(scroll_list.map(saleLine));
  }

  private restart(lines: string[]): void {
    this.unschedule(this.roll);
    this.lines = lines;
    this.place = 0;
    for (const { node } of [this.leaving, this.coming]) stopTweens(node);
    this.leaving.text = '';
    this.coming.text = lines[0] ?? '';
    this.coming.node.y = 0;
    if (lines.length) this.schedule(this.roll, STEP_SECONDS);
  }

  private roll(): void {
    const { leaving, coming, lines } = this;
    this.place = (this.place + 1) % lines.length;
    leaving.text = coming.text;
    coming.text = lines[this.place];
    leaving.node.y = 0;
    coming.node.y = -LINE;
    for (const { node } of [leaving, coming]) tween(node).by(ROLL_SECONDS, { y: LINE }, 'sineInOut').start();
  }
}

/** The lines stand behind the horn at the left, the count at the right end. */
export const Ticker = (props: NodeProps) => (
  <DarkPlate name="ticker" size={[948, 44]} component={SalesTicker} {...props}>
    <Icon icon="sound" width={30} at={[-444, 0]} />
    <node size={[560, LINE]} at={[-136, 0]} with={[part(Mask)]}>
      {['leaving', 'coming'].map(name => (
        <Text name={name} style="light" fontSize={22} align="left" size={[560, LINE]} />
      ))}
    </node>
    <RichText name="sold" bold fontSize={22} anchor={[1, 0.5]} at={[454, 0]} />
  </DarkPlate>
);
