import { afterEach, beforeEach, describe, expect, it, type MockInstance, vi } from 'vitest';
import {
  Component,
  component,
  type Entry,
  getScene,
  host,
  resizeWindow,
  runScene,
  SceneAsset,
  setBundleSource,
  setHost,
  visible,
} from '#engine';
import { canvas, pass, useHeadlessEngine } from '#engine/testing';
import { Loading_DVSK } from './editionScenes';
import { FirstSceneUtil, sharesFor } from './firstSceneUtil';
import dvsk from './LoadingDVSKScreen';
import { ScreenUtil } from './screenUtil';
import { skinTips } from './tips';

/** Stands for the login view's controller. */
@component('LoadingUI_DVSK')
class Login extends Component {
  target: Component | null = null;
  hadTargetAtStart = false;

  setProgressTarget(target: Component): void {
    this.target = target;
  }

  override start(): void {
    this.hadTargetAtStart = !!this.target;
  }
}

const loginView: Entry = {
  path: 'res/ui/loadingUI',
  kind: 'prefab',
  content: <node name="loadingUI" component={Login} />,
};

const asked: string[] = [];

/** Serves the base bundles, a step of 100 ms each; those in `missing` fail. */
function serve(view: Entry[], missing: string[] = []): void {
  setBundleSource(async (name, progress) => {
    asked.push(name);
    await new Promise(done => setTimeout(done, 100));
    if (missing.includes(name)) throw new Error(`no ${name}`);
    progress(1);
    return name === 'loadingUI_DVSK' ? view : [];
  });
}

function open(): Loading_DVSK {
  runScene(new SceneAsset('main/loading', 'scene/loading', 'main', dvsk));
  return canvas().getComponent(Loading_DVSK) as Loading_DVSK;
}

const bundles = ['nodeModules', 'resources', 'loadingUI', 'loadingUI_DVSK'];

describe('the first scene', () => {
  useHeadlessEngine();
  let errors: MockInstance;
  beforeEach(() => {
    asked.length = 0;
    errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  });
  afterEach(() => {
    Object.assign(FirstSceneUtil, sharesFor('WEB'));
    vi.restoreAllMocks();
  });

  it('loads the bundles one by one and gives the login view its progress display before its first frame', async () => {
    serve([loginView]);
    const scene = open();
    await pass(150);
    expect(asked).toEqual(bundles.slice(0, 2));
    await pass(400);
    expect(asked).toEqual(bundles);
    const login = canvas().find('loadingUI')?.getComponent(Login);
    expect(login).toMatchObject({ target: scene, hadTargetAtStart: true });
    expect([scene.getProgress(), scene.TextProgressBar.text]).toEqual([0, '正在加载中...0%']);
    scene.addProgress(12.5);
    expect([scene.getProgress(), scene.TextProgressBar.text]).toEqual([12.5, '正在加载中...13%']);
  });

  it('fills half of the bar by itself where the bundles are downloads', async () => {
    Object.assign(FirstSceneUtil, sharesFor('WECHAT'));
    serve([loginView]);
    const scene = open();
    const seen: number[] = [];
    const fill = scene.setProgress.bind(scene);
    scene.setProgress = percent => {
      seen.push(Math.round(percent * 100) / 100);
      fill(percent);
    };
    await pass(600);
    // A tenth of each bundle's part belongs to its download.
    expect([...new Set(seen)]).toEqual([0, 0.88, 8.75, 9.63, 17.5, 18.38, 26.25, 27.13, 35, 50]);
    scene.addProgress(50);
    expect(scene.getProgress()).toBeCloseTo(75);
  });

  it('goes through all bundles when one fails, and then offers another try', async () => {
    serve([loginView], ['resources']);
    const scene = open();
    await pass(600);
    expect(asked).toEqual(bundles);
    expect(errors).toHaveBeenCalledWith('资源下载失败，请检查您的网络后重试！', 1);
    expect([scene.failure.active, canvas().find('loadingUI')]).toEqual([true, null]);
  });

  it.each([
    ['is missing', []],
    ['has no controller', [{ ...loginView, content: <node name="loadingUI" /> }]],
  ])('offers another try when the login view %s', async (_, view) => {
    const { restart } = host;
    const restarted = vi.fn();
    setHost({ restart: restarted });
    serve(view);
    const scene = open();
    await pass(600);
    expect(errors).toHaveBeenCalledOnce();
    expect([scene.failure.active, canvas().find('loadingUI')]).toEqual([true, null]);
    scene.onBtnRetry();
    await pass(0);
    expect(restarted).toHaveBeenCalledOnce();
    setHost({ restart });
  });

  it('shows the first tip for two turns and every other one for one', async () => {
    vi.spyOn(Math, 'random').mockReturnValue(0.75);
    serve([loginView]);
    const scene = open();
    const shown: number[] = [];
    for (const ms of [100, 2800, 3000, 3000, 3000, 3000]) {
      await pass(ms);
      shown.push(skinTips.indexOf(scene.tipLoadingNode.text));
    }
    scene.stopPaoMaDengTips();
    await pass(9000);
    shown.push(skinTips.indexOf(scene.tipLoadingNode.text));
    expect(shown).toEqual([7, 7, 7, 8, 9, 0, 0]);
  });
});

describe('the design', () => {
  useHeadlessEngine();
  afterEach(() => {
    resizeWindow(1334, 750);
    ScreenUtil.initScreenSizePad();
  });

  it.each([
    [2048, 1536, 1.334, [1334, 1000]],
    [1920, 1080, 1.0005, [1334, 750]],
    [2340, 1080, 1, [1625, 750]],
  ])('fits a window of %i x %i', (width, height, scale, size) => {
    // A window that had another shape before leaves no trace.
    resizeWindow(600, 900);
    ScreenUtil.initScreenSizePad();
    resizeWindow(width, height);
    ScreenUtil.initScreenSizePad();
    expect(ScreenUtil.nScale).toBeCloseTo(scale, 3);
    expect([Math.floor(visible.width), Math.floor(visible.height)]).toEqual(size);
    expect(getScene()?.width).toBe(visible.width);
  });
});
