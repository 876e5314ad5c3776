import { component, fields, Label, List, Node } from '#engine';
import { baseUI } from '#framework/views/baseUI';
import { dailySignInController } from './dailySignInController';
import { dailySignInData } from './dailySignInData';

const MOST = 30;

/** Who has won what in the diamond draw. */
@component('DailySignInAwardList')
export class DailySignInAwardList extends fields(baseUI, { scrollView: List, des: Node }) {
  override onEnable(): void {
    super.onEnable();
    this.upDataSignInAwardList();
    dailySignInController.getDiamondShowInfo(
      code => code === 0 && this.isValid && this.upDataSignInAwardList(),
    );
  }

  upDataSignInAwardList(): void {
    const count = Math.min(MOST, dailySignInData.getDiamondShowData().length);
    this.des.active = !count;
    this.scrollView.numItems = count;
    this.scrollView.scrollToTop();
  }

  onListRender(row: Node, index: number): void {
    const { nickname = '', prizename = '' } = dailySignInData.getDiamondShowData()[index] ?? {};
    const [name, score] = row.getComponentsInChildren(Label);
    name.text = nickname;
    score.text = prizename;
  }
}
