import { BACK_KEY, Component, component, engineEvents, type Touch } from '#engine';
import { GameConfig, Platform, SceneName } from '#framework/config/index';
import { pcFrame } from '#framework/pcFrame';
import { pfbm } from '#framework/ui/pfbm';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Util } from '#framework/util';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';

/** The native layer's result when the player has confirmed to leave. */
const EXIT = 112;

const isLobbyOrLogin = (scene: string): boolean => scene === SceneName.hall || scene === SceneName.loading;

/** Lives through all scenes. It answers the phone's back key and, in the collection edition, shows every touch. */
@activeUIEmit
@component('PersistRootNodeLayer')
export class PersistRootNodeLayer extends Component {
  /** Number of the latest click effect. */
  clickCount = 0;

  override start(): void {
    if (pcFrame.PLATFORM === Platform.ANDROID_MOBILE) engineEvents.on('key-up', this.onMobileBack, this);
    if (!GameConfig.isSkin()) this.node.on('capture-start', this.onGlobalTouchEvent, this);
  }

  override onDestroy(): void {
    engineEvents.off('key-up', this.onMobileBack, this);
  }

  onMobileBack(key: string): void {
    if (key !== BACK_KEY) return;
    if (!isLobbyOrLogin(Util.getSceneName())) Util.gameExit();
    else if (pfbm.getPopPfbCount() > 0) pfbm.async().hideTopPfb();
    // A screen that is on its way would open over the question whether to leave.
    else if (pfbm.waitShowMap.size === 0) this.leaveApp();
  }

  onGlobalTouchEvent({ x, y }: Touch): void {
    if (GameConfig.isSkin() || !isLobbyOrLogin(Util.getSceneName())) return;
    const idx = ++this.clickCount;
    pfbm.async().ui('clickEffect', idx).show().callFun(['clickEffect'], 'initData', { x, y, idx }).autoTop();
  }

  /** Hears every native result. Its name is its place among the listeners, so it must be a method's. */
  onNativeExit(code: number): void {
    if (code === EXIT) Util.exit();
  }

  private leaveApp(): void {
    const native = thirdSdkManager.getInstance();
    if (native.isSupportFunction('exit')) {
      native.addThirdSdkListener(this.onNativeExit);
      native.thirdSdkInvoke('exit');
    } else {
      this.emit(SceneName.hall, 'onGameExitTips', () => Util.exit());
    }
  }
}
