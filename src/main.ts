import './engine/host/olderBrowsers';
import './startup/first/startScript';
import { announceGameInited, engineEvents, host, inspector, loadScene, openCredentials } from '#engine';
import { startRenderer } from '#engine/render/boot';
import { buildGlobals } from '#framework/start/buildParams';
import { startScene } from '#framework/start/skin';
import { openAllBundles, openBuiltBundles } from './builtBundles';
import { ScreenUtil } from './startup/first/screenUtil';

const isDebugBuild =
  (import.meta.env.PRACTICE || import.meta.env.DEV) &&
  buildGlobals.div_build_params?.selectBuildType === 'DEBUG';

async function start(): Promise<void> {
  // A phone app runs the newest bundles that it has downloaded.
  if (host.isNative) await import('#platform/update/launch').then(({ launchOnPage }) => launchOnPage());
  const canvas = document.querySelector('canvas') as HTMLCanvasElement;
  await Promise.all([openBuiltBundles(), openCredentials(), startRenderer(canvas)]);
  if (isDebugBuild) Object.assign(window, { inspector });
  // Unlike a phone's screen, a browser's window changes its shape.
  engineEvents.on('window-resize', () => ScreenUtil.initScreenSizePad());
  announceGameInited();
  loadScene((await sceneInAddress()) ?? startScene(), error => {
    if (error) tellFailure(error);
    else requestAnimationFrame(showFirstFrame);
  });
}

function showFirstFrame(): void {
  performance.mark('first-frame');
  const wait = document.getElementById('wait');
  wait?.animate({ opacity: 0 }, 200).finished.then(() => wait.remove());
}

/** The page says so where it has asked for patience. */
function tellFailure(error: unknown): void {
  console.error(error);
  document.getElementById('wait')?.classList.add('failed');
}

/** `?scene=name` opens any scene of a debug build at once. */
async function sceneInAddress(): Promise<string | null> {
  const name = isDebugBuild ? new URLSearchParams(location.search).get('scene') : null;
  if (name) await openAllBundles();
  return name;
}

start().catch(tellFailure);
