import './startup/first/startScript';
import { bundles } from 'virtual:bundles';
import { announceGameInited, host, inspector, loadScene, openBundle, openCredentials } from '#engine';
import { startRenderer } from '#engine/render/boot';
import { buildGlobals } from '#framework/start/buildParams';
import { startScene } from '#framework/start/skin';
import { openBuiltBundles } from './builtBundles';
import { ScreenUtil } from './startup/first/screenUtil';

async function start(): Promise<void> {
  // A phone app runs the newest bundles that it has downloaded.
  if (host.isNative) await import('#platform/update/launch').then(({ launchOnPage }) => launchOnPage());
  const canvas = document.querySelector('canvas') as HTMLCanvasElement;
  await Promise.all([openBuiltBundles(), openCredentials(), startRenderer(canvas)]);
  if (buildGlobals.div_build_params?.selectBuildType === 'DEBUG') Object.assign(window, { inspector });
  // Unlike a phone's screen, a browser's window changes its shape.
  addEventListener('resize', () => ScreenUtil.initScreenSizePad());
  announceGameInited();
  loadScene((await sceneInAddress()) ?? startScene(), error => {
    if (error) console.error(error);
    else requestAnimationFrame(showFirstFrame);
  });
}

function showFirstFrame(): void {
  performance.mark('first-frame');
  const wait = document.getElementById('wait');
  wait?.animate({ opacity: 0 }, 200).finished.then(() => wait.remove());
}

/** `?scene=name` opens any scene of the development server at once. */
async function sceneInAddress(): Promise<string | null> {
  const name = import.meta.env.DEV ? new URLSearchParams(location.search).get('scene') : null;
  if (name) await Promise.all(Object.keys(bundles).map(bundle => openBundle(bundle)));
  return name;
}

start();
