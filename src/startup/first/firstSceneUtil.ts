import { type Component, getBundle, getScene, instantiate, type Node, type PrefabAsset } from '#engine';
import { BundleUtil } from './bundleUtil';
import { type Edition, editions } from './editions';
import { Util } from './util';

/** What the first scene asks of the login view's controller. */
export interface LoginController extends Component {
  setProgressTarget(target: Component): void;
}

type Done = (error: Error | null, percent: number) => void;
type LoginUI = (error: Error | null, controller?: LoginController, node?: Node) => void;

/** What single editions write to the log on the way. */
export interface Trace {
  /** A step has ended. The names are those of the mahjong edition, which alone takes the times. */
  step?(name: string): void;
  failed?(errors: Error[]): void;
}

/** How much of the bar the first scene fills; the rest is the login view's. Only a mini-game downloads its bundles here. */
export function sharesFor(platForm: string) {
  const [bundleProgressPer, resProgressPer] = platForm === 'WECHAT' ? [0.35, 0.15] : [0, 0];
  const own = bundleProgressPer + resProgressPer;
  return { bundleProgressPer, resProgressPer, baseProgressPer: 100 * own, lastProgressPer: 1 - own };
}

export const FirstSceneUtil = {
  ...sharesFor(editions.DVSK.BundleConfig.platForm),

  /**
   * Loads the base bundles and puts the login view on the scene's canvas. `onDone` hears that the view has been loaded
   * or can't be, `onLoginUI` that it stands on the canvas or has no controller.
   */
  initLoadScene(
    { BundleConfig, SkinName }: Edition,
    onProgress: (percent: number) => void,
    onDone: Done,
    onLoginUI: LoginUI,
    trace: Trace = {},
  ): void {
    const { BaseBundleNames, LoadingBundleName, loadingUIName, BaseLoadUI } = BundleConfig;
    const { bundleProgressPer, resProgressPer } = FirstSceneUtil;
    const bundlesEnd = 100 * bundleProgressPer;
    const viewEnd = bundlesEnd + 100 * resProgressPer;

    const loadView = () => {
      const progress = (finished: number, total: number) =>
        onProgress(bundlesEnd + (finished / total) * 100 * resProgressPer);
      getBundle(LoadingBundleName)!.load(BaseLoadUI, 'prefab', progress, (error, prefab?: PrefabAsset) => {
        trace.step?.('预加载loadingUIWechat资源');
        onProgress(viewEnd);
        onDone(error, viewEnd);
        if (prefab) showView(prefab);
      });
    };

    const showView = (prefab: PrefabAsset) => {
      const node = instantiate(prefab);
      trace.step?.('加载loadingUIWechat资源');
      const controller = Util.getComponentSp<LoginController>(loadingUIName, node, SkinName);
      if (!controller) {
        onLoginUI(new Error(`the login view of "${LoadingBundleName}" has no controller`));
        return;
      }
      getScene()?.getChildByName('Canvas')?.addChild(node);
      onLoginUI(null, controller, node);
      trace.step?.('开始加载其他资源');
    };

    BundleUtil.loadBundles(
      BaseBundleNames,
      (_, overall) => onProgress(overall * bundleProgressPer),
      (_, overall, __, name) => {
        trace.step?.(`加载基础分包耗时${name}`);
        onProgress(overall * bundleProgressPer);
      },
      errors => {
        trace.step?.('加载基础分包');
        onProgress(bundlesEnd);
        if (!errors.length) return loadView();
        console.error('资源下载失败，请检查您的网络后重试！', errors.length);
        trace.failed?.(errors);
        onDone(errors[0], bundlesEnd);
      },
    );
  },
};
