import { Component, component, fields, type NodeProps } from '#engine';
import { dealNickNameEx } from '#framework/format/names';
import { DropDown, Selector } from '#kit';
import { playClick } from '../data/soundConfig';
import { divisionsIn, type Region, withChoice } from './districts';

const PROMPTS = ['省份', '城市', '区县'];
const LONGEST_NAME = 5;
const GAP = 10;

@component('RegionPickerView')
export class RegionPickerView extends fields(Component, {
  province: Selector,
  city: Selector,
  county: Selector,
}) {
  private chosen: Region = ['', '', ''];

  get region(): Region {
    return this.chosen;
  }
  /** A name that the table does not know is shown and kept, but nothing can be picked below it. */
  set region(region: Region) {
    this.chosen = region;
    for (const [level, selector] of this.levels.entries()) {
      const names = divisionsIn(region.slice(0, level));
      const shown = [region[level] || PROMPTS[level], ...names];
      selector.setOptions(shown.map(name => dealNickNameEx(name, LONGEST_NAME)));
      selector.index = names.indexOf(region[level]) + 1;
    }
  }

  private get levels(): Selector[] {
    return [this.province, this.city, this.county];
  }

  override onLoad(): void {
    for (const [level, { node }] of this.levels.entries()) {
      node.on('opened', () => playClick());
      node.on('chosen', () => this.choose(level));
    }
    this.region = this.chosen;
  }

  private choose(level: number): void {
    const name = divisionsIn(this.chosen.slice(0, level))[this.levels[level].index - 1];
    this.region = withChoice(this.chosen, level, name);
  }
}

/** Province, city and county side by side. Their lists drop 270 down, over what stands before the picker. */
export const RegionPicker = ({ width = 660, ...props }: NodeProps & { width?: number }) => {
  const step = (width + GAP) / PROMPTS.length;
  return (
    <node name="regionPicker" size={[width, 68]} component={RegionPickerView} {...props}>
      {['province', 'city', 'county'].map((name, level) => (
        <DropDown name={name} width={step - GAP} mostRows={4.5} at={[(level - 1) * step, 0]} />
      ))}
    </node>
  );
};
