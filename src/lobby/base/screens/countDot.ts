import { Label, type Node } from '#engine';

const DIGIT = 9;
const MOST = 99;

/** A red dot with a number, which goes with it. */
export function showCount(dot: Node, count: number): void {
  dot.active = count > 0;
  dot.width = count > DIGIT ? 46 : 34;
  const label = dot.getChildByName('Label')?.getComponent(Label);
  if (label) label.text = count > MOST ? `${MOST}+` : String(count);
}
