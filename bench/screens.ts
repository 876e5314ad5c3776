/*
 * Times one demo screen in two ways: shown again after being hidden, and instantiated from its
 * prefab without being shown. The bundle has to be open and the screen shown once before either is
 * timed.
 */
import { frame, getBundle, instantiate, type Node, openBundle, type PrefabAsset } from '#engine';
import { pfbm } from '#framework/ui/pfbm';

const SCREEN = 'demoSetting';

/** Milliseconds for opening a screen that is there already, and for building one, per 40 nodes. */
export async function screens(): Promise<{ reopen: number; build40: number }> {
  await openBundle('demo');
  pfbm.findPrefabName();
  const opened = await new Promise<Node>(done => pfbm.async().ui(SCREEN).show(done));
  frame(0.016);
  const reopen = timed(200, () => {
    opened.active = false;
    pfbm.async().ui(SCREEN).show();
  });

  const asset = getBundle('demo')?.get<PrefabAsset>(`res/ui/${SCREEN}`, 'prefab') as PrefabAsset;
  let nodes = 0;
  opened.walk(() => nodes++);
  const build = timed(200, () => instantiate(asset));
  // 3 ms for a prefab of 60 nodes gives 2.
  return { reopen, build40: (build / nodes) * 40 };
}

/**
 * The mean of the timed runs, after 20 untimed ones.
 */
function timed(times: number, run: () => void): number {
  for (let i = 0; i < 20; i++) run();
  const start = performance.now();
  for (let i = 0; i < times; i++) run();
  return (performance.now() - start) / times;
}
