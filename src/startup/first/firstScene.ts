import { Component, fields, Label, Node, restartClient } from '#engine';
import type { Edition } from './editions';
import { FirstSceneUtil, type Trace } from './firstSceneUtil';
import { ScreenUtil } from './screenUtil';

const TIP_SECONDS = 3;

/**
 * The scene with which the app starts, and to which it comes back for a new login. It loads the login view and then
 * stays behind it: the view shows its own progress and texts through this component. Percentages run from 0 to 100.
 */
export abstract class FirstScene extends fields(Component, {
  bg: Node,
  ProgressNode: Node,
  TextProgressBar: Label,
  tipLoadingNode: Label,
  failure: Node,
}) {
  protected abstract readonly edition: Edition;
  protected trace: Trace = {};

  /** The filled percentage of the bar. */
  abstract getProgress(): number;
  protected abstract fillBar(percent: number): void;

  override start(): void {
    ScreenUtil.initScreenSizePad();
    if (ScreenUtil.nScale > 1) this.growBackground(ScreenUtil.nScale);
    this.showBarAtStart();
    FirstSceneUtil.initLoadScene(
      this.edition,
      percent => this.setProgress(percent),
      (error, percent) => {
        this.setProgress(percent);
        if (error) this.fail(error);
        else this.initStart();
      },
      (error, controller) => {
        if (error) this.fail(error);
        else controller?.setProgressTarget(this);
      },
      this.trace,
    );
    this.setProgress(0);
    this.setProgressText2();
    this.rotateTips();
  }

  /** The login view has been loaded. */
  initStart(): void {}

  setProgress(percent: number): void {
    this.fillBar(percent);
    this.setProgressText(`正在加载中...${Math.round(percent)}%`);
  }

  /** Takes the login view's own 0 to 100, which is the part of the bar that is left for it. */
  addProgress(percent: number): void {
    const { lastProgressPer, baseProgressPer } = FirstSceneUtil;
    this.setProgress(percent * lastProgressPer + baseProgressPer);
  }

  setProgressVisible(isVisible: boolean): void {
    this.ProgressNode.active = isVisible;
  }

  setProgressText(text = ''): void {
    this.TextProgressBar.text = text;
  }

  /** A second line, where the edition has one. */
  setProgressText2(_text = ''): void {}

  stopPaoMaDengTips(): void {
    this.unschedule();
  }

  onBtnRetry(): void {
    restartClient();
  }

  protected growBackground(scale: number): void {
    this.bg.scale = scale;
  }

  protected showBarAtStart(): void {
    this.setProgressVisible(true);
  }

  /** The first tip stays for two turns. */
  private rotateTips(): void {
    const { loadingTips } = this.edition.LoadingConfig;
    let index = Math.floor(Math.random() * loadingTips.length);
    const show = () => {
      this.tipLoadingNode.text = loadingTips[index];
    };
    show();
    this.schedule(() => {
      show();
      index = (index + 1) % loadingTips.length;
    }, TIP_SECONDS);
  }

  /** Without the login view nothing can go on. */
  private fail(error: Error): void {
    console.error('the login view could not be opened', error);
    this.failure.active = true;
  }
}
