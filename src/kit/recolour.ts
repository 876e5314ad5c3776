import { frameAt, Label, type Node, Sprite } from '#engine';
import { art } from './art';
import { labelStyle } from './textStyles';

/** Makes a `Button` one of another kind, for a screen that has several uses. */
export function recolour(button: Node, kind: 'gold' | 'jade' | 'red'): void {
  const { fontSize: _, ...style } = labelStyle(kind);
  button.getComponent(Sprite)!.frame = frameAt(art(`btn-${kind}`));
  Object.assign(button.getChildByName('Label')!.getComponent(Label)!, { outline: '', ...style });
}
