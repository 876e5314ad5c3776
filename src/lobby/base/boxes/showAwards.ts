import { pfbm } from '#framework/ui/pfbm';
import type { Awards } from './awards';
import type { Callback } from './messageBoxLayer';

/** Shows the player what he has received, above everything else. `closed` is called when he has seen it. */
export function showAwards(awards: Awards, closed?: Callback): void {
  pfbm
    .async()
    .ui('awardBox')
    .show()
    .callFun('onAddCallFunc', closed)
    .callFun('onUpdateData', awards)
    .autoTop();
}
