import { pfbm } from '#framework/ui/pfbm';

/** Opens the screen that pays for rewarded videos. It has to know its kind before it is shown. */
export function showVideos(kind: 'gold' | 'diamond'): void {
  pfbm
    .async()
    .ui('VideoAwardLayer')
    .sp(view => view && Object.assign(view, { isAwardDiamond: kind === 'diamond' }))
    .show()
    .autoTop();
}
