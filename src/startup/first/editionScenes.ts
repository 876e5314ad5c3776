import { component, fields, host, Label, Node, Progress, setFrameRate, visible } from '#engine';
import { BundleUtil } from './bundleUtil';
import { editions } from './editions';
import { FirstScene } from './firstScene';

/** A bar whose filled part is as wide as `barMask`; the child "BarBg" of that is as wide as the full bar. */
abstract class SkinScene extends fields(FirstScene, { barMask: Node, TextProgressBar2: Label }) {
  protected get filled(): Node {
    return this.barMask;
  }

  getProgress(): number {
    return (this.filled.width / this.fullWidth) * 100;
  }

  override setProgressText2(text = ''): void {
    this.TextProgressBar2.text = text;
  }

  protected fillBar(percent: number): void {
    this.filled.width = (this.fullWidth * percent) / 100;
    // The rounded ends need some room even when nothing is filled.
    this.filled.opacity = percent > 0 ? 255 : 0;
  }

  private get fullWidth(): number {
    return this.filled.getChildByName('BarBg')?.width ?? 0;
  }
}

@component('Loading_DVSK')
export class Loading_DVSK extends SkinScene {
  protected readonly edition = editions.DVSK;
}

@component('Loading_VQSK')
export class Loading_VQSK extends SkinScene {
  protected readonly edition = editions.VQSK;
  protected override trace = { failed: (errors: Error[]) => console.log('下载失败：', errors) };

  override start(): void {
    console.log(this.edition.BundleConfig.BaseBundleNames);
    super.start();
  }
}

/** Inside the mini-game host this edition has a background and a bar of its own. */
@component('Loading_TPMJ')
export class Loading_TPMJ extends fields(SkinScene, {
  wechatBg: Node,
  ProgressNodeWX: Node,
  barMaskWX: Node,
}) {
  protected readonly edition = editions.TPMJ;
  protected override trace = { step: stopwatch() };

  protected override get filled(): Node {
    return host.isMiniGame ? this.barMaskWX : this.barMask;
  }

  override onLoad(): void {
    Object.assign(globalThis, { BundleUtil2: BundleUtil });
    this.wechatBg.active = host.isMiniGame;
    this.ProgressNodeWX.active = host.isMiniGame;
    this.setProgress(0);
    this.trace.step('加载初始loading场景');
  }

  protected override growBackground(scale: number): void {
    super.growBackground(scale);
    this.wechatBg.scale = scale;
  }

  protected override showBarAtStart(): void {}
}

/** Writes down how long each step took, and all of them so far. */
function stopwatch(): (step: string) => void {
  const began = performance.now();
  let last = began;
  return step => {
    const now = performance.now();
    console.log(step, Math.round(now - last), '总耗时', Math.round(now - began));
    last = now;
  };
}

/** The collection edition. Its bar goes from edge to edge. */
@component('Loading')
export class Loading extends fields(FirstScene, { progressBar: Progress }) {
  protected readonly edition = editions.TROV;

  override start(): void {
    super.start();
    setFrameRate(60);
  }

  override setProgressVisible(isVisible: boolean): void {
    super.setProgressVisible(isVisible);
    if (isVisible) this.progressBar.total = visible.width;
  }

  getProgress(): number {
    return this.progressBar.progress * 100;
  }

  protected fillBar(percent: number): void {
    this.progressBar.progress = percent / 100;
  }
}
