import { type Node, type PictureLabel, stopTweens, tween } from '#engine';
import { tell } from '../../../model/bus';
import { signed } from '../../result/endKinds';

const JOLT = 0.08;

/** The head waits for the bomb to arrive, and then rocks. */
export function shakeHead(head: Node): void {
  stopTweens(head);
  head.angle = 0;
  const shake = tween(head).delay(JOLT + 0.4);
  for (const angle of [-11.25, 11.25, 10.66, -10.66]) shake.by(JOLT, { angle });
  shake.start();
}

/** What a bomb has earned or cost the seat rises from its head, for two seconds. */
export function floatBombBonus(label: PictureLabel, gold: number): void {
  const { node } = label;
  stopTweens(node);
  label.text = signed(gold);
  Object.assign(node, { active: true, y: -24, scale: 0.4, opacity: 255 });
  tell('bigMatchLayer', 'txtBombNonusShow', true);
  tween(node)
    .to(0.2, { scale: 0.7 }, 'backOut')
    .to(1.55, { y: 22 }, 'cubicOut')
    .to(0.25, { opacity: 0 })
    .call(() => hideBombBonus(label))
    .start();
}

export function hideBombBonus({ node }: PictureLabel): void {
  if (!node.active) return;
  stopTweens(node);
  node.active = false;
  tell('bigMatchLayer', 'txtBombNonusShow', false);
}
