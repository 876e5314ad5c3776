import { component, EditBox, fields, host, Label } from '#engine';
import { GameConfig } from '#framework/config/gameConfig';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Util } from '#framework/util';
import { Closable } from '#framework/views/closable';
import { UpdateManager } from '#platform/update/index';
import { chosenEnvironment, environmentName } from './environments';
import { showHint } from './showHint';

/** Chooses the server set of the next start, and the channel whose updates it gets. */
@activeUIEmit
@component('hotChooseLayer')
export class hotChooseLayer extends fields(Closable, { Label_nowHot: Label, EditBox_channel: EditBox }) {
  /** The server set that is picked, as in `value` of `GameConfig`. */
  tmpMode = 2;

  override onEnable(): void {
    this.updateUI();
  }

  updateUI(): void {
    this.pick(GameConfig.value);
    const channel = chosenEnvironment.channel();
    if (Number(channel) > 0) this.EditBox_channel.text = channel;
  }

  updateNowTitleUI(set: number): void {
    const name = environmentName(set);
    this.Label_nowHot.text = name ? `当前是${name}环境` : '';
  }

  onBtnChangeNormal(): void {
    this.pick(2);
  }

  onBtnChangeDev(): void {
    this.pick(1);
  }

  onBtnChangeTest(): void {
    this.pick(0);
  }

  /** Another server set needs another lobby, so all updates go. */
  onBtnChangeOk(): void {
    const channel = this.EditBox_channel.text;
    if (channel.length < 4) return this.showWeakHint('请填写正确的渠道号！');
    if (!environmentName(this.tmpMode)) return this.showWeakHint('请选择环境！');
    UpdateManager.getInstance().clearAllLocalFile();
    chosenEnvironment.store(this.tmpMode, channel);
    if (host.isNative) this.scheduleOnce(() => Util.exit());
    else this.showWeakHint('环境已生效，请刷新后再试！');
  }

  showWeakHint(text: string): void {
    showHint(text);
  }

  private pick(set: number): void {
    this.tmpMode = set;
    this.updateNowTitleUI(set);
  }
}
