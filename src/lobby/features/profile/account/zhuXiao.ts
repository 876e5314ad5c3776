import { Button, component, fields, getScene, Node, Toggle } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Closable } from '#framework/views/closable';
import { showMsg } from '#lobby/base/boxes/showMsg';
import { showWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import { keepAsking } from '#session/links/keepAsking';
import { CancellationStatus, zhuXiaoController } from './zhuXiaoController';

/** In the order of their panels. */
const steps = ['conditions', 'pending', 'withdrawn'] as const;
type Step = (typeof steps)[number];

/** The cancellation of the account. Whoever leaves it while his application is pending is logged out. */
@activeUIEmit
@component('ZhuXiao')
export class ZhuXiao extends fields(Closable, {
  ZW_GouXuan: Toggle,
  ZW_ZhuXiao: Button,
  ZW_PNL_LOGOUT: [Node],
}) {
  /** None until the service has told the status. */
  private step?: Step;

  override onLoad(): void {
    zhuXiaoController.follow(this, {
      getstatus: ({ status }) => {
        if (status === CancellationStatus.none) this.showStep('conditions');
        if (status === CancellationStatus.pending) this.showStep('pending');
      },
      apply: () => this.showStep('pending'),
      withdrawapply: () => this.showStep('withdrawn'),
    });
  }

  override onEnable(): void {
    this.ZW_GouXuan.isChecked = this.ZW_ZhuXiao.interactable = false;
    this.showStep(undefined);
    keepAsking(this, () => zhuXiaoController.getstatus());
  }

  override onDisable(): void {
    // A logout under way takes this screen along with the lobby.
    if (this.step === 'pending' && getScene()?.isRunningRoot) this.emit('hall', 'enterLoadingScene');
  }

  onBtnCheck({ isChecked, pressed }: Toggle): void {
    if (pressed) playClick();
    this.ZW_ZhuXiao.interactable = isChecked;
  }

  onBtnGoZhuXiao(): void {
    playClick();
    showWaiting('正在为您注销账号...');
    zhuXiaoController.apply(showMsg);
  }

  onBtnGoCheXiao(): void {
    playClick();
    showWaiting('正在为您取消注销...');
    zhuXiaoController.withdrawapply(showMsg);
  }

  private showStep(step?: Step): void {
    this.step = step;
    for (const [i, panel] of this.ZW_PNL_LOGOUT.entries()) panel.active = steps[i] === step;
  }
}
