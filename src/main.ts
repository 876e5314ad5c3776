import { announceGameInited, inspector, loadScene, openBundle } from '#engine';
import { startRenderer } from '#engine/render/boot';
import { openBuiltBundles } from './builtBundles';

await Promise.all([startRenderer(document.querySelector('canvas') as HTMLCanvasElement), openBuiltBundles()]);
announceGameInited();
await openBundle('demo');
Object.assign(window, { inspector });
loadScene(new URLSearchParams(location.search).get('scene') ?? 'demo', () =>
  requestAnimationFrame(() => Object.assign(window, { firstFrame: performance.now() })),
);
