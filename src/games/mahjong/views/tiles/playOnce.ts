import type { Skeleton } from '#engine';
import { UserData } from '#session/userData';

/** Shows an effect for the length of its animation; on a hidden page it is over at once. */
export function playOnce(effect: Skeleton, animation: string, ended?: () => void): void {
  const end = () => {
    effect.node.active = false;
    ended?.();
  };
  if (UserData.isBackground) return end();
  effect.node.active = true;
  effect.setCompleteListener(end);
  effect.setAnimation(0, animation);
}
