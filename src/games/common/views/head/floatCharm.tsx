import { type Node, tween } from '#engine';
import { Text } from '#kit';

/** Lets a change of charm rise from the middle of a node and fade. */
export function floatCharm(parent: Node, change: number): void {
  if (!change) return;
  const [text, color] = change > 0 ? [`魅力+${change}`, '#FFFF00'] : [`魅力${change}`, '#FFFFFF'];
  const float = (
    <Text name="txtCharm" style="scene" fontSize={28} text={text} color={color} at={[0, -20]} />
  ).build();
  parent.addChild(float);
  tween(float)
    .by(0.5, { y: 50 }, 'quadOut')
    .to(0.1, { opacity: 0 })
    .call(() => float.destroy())
    .start();
}
