import type { UIName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';

/**
 * Shows a layer and then calls `then`. A layer that the scene has already is shown before this returns: what `then`
 * tells it must not be overtaken by the next message, which can follow without a pause.
 */
export function openLayer(name: UIName, then?: () => void): void {
  const node = pfbm.instance(name);
  if (node?.parent) {
    node.active = true;
    then?.();
  } else pfbm.async().ui(name).show(then);
}

/** Hides a layer that is open or on its way, and loads none for that. */
export function hideLayer(name: UIName): void {
  if (pfbm.instance(name)?.parent) pfbm.closeView(name);
  else if (pfbm.isShow(name)) pfbm.async().ui(name).hide();
}

/** For a button that stays within reach while its layer is open. */
export function toggleLayer(name: UIName): void {
  const node = pfbm.instance(name);
  if (node?.parent && node.active) hideLayer(name);
  else openLayer(name);
}

/** Puts a layer into the scene, above those before it. A hidden one is on the UI bus all the same. */
export const addLayer = (name: UIName, hidden = false): Promise<void> =>
  new Promise(done => {
    const chain = pfbm.async().ui(name).show();
    (hidden ? chain.hide() : chain).cb(() => done());
  });
