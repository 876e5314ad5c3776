import { calls, component, fields, Label, RichText } from '#engine';
import { colored } from '#framework/format/colored';
import { UIEmit } from '#framework/uibus/uiEmit';
import { baseUI } from '#framework/views/baseUI';
import { Button, Dialog } from '#kit';
import { Fitted } from '#lobby/base/offer/index';
import { faceOf } from '../awardFaces';
import { TOKEN } from '../items/parts';
import type { ShopEntry } from '../records';
import { report, type TreasureEvent } from '../report';
import { treasureController } from '../treasureController';
import { treasureData } from '../treasureData';

const orange = (text: string | number): string => colored('#ff7200', text);

/** Tells where tokens come from, or asks before they are spent. */
@component('TreasureDialogView')
export class TreasureDialogView extends fields(baseUI, { title: Label, words: RichText, Label }) {
  private act?: () => void;

  explain(): void {
    this.title.text = '获取元宝';
    this.words.text = `活动期间，可以通过${orange('累计抽奖')}和${orange('完成活动任务')}获得大量元宝。`;
    this.leadToTasks('BTN_SHOP_GET_LOOK_TASK', '获取元宝弹窗');
  }

  offer({ id, need, awards: [award] }: ShopEntry): void {
    const { tokenNum } = treasureData;
    const face = award && faceOf(award);
    const goods = face ? `${face.name}x${face.amount}` : '';
    this.title.text = '福利对换';
    if (tokenNum < need) {
      this.words.text = `您当前拥有的元宝数量为 ${orange(tokenNum)} 个，不足以对换【${goods}】（需元宝 ${orange(need)} 个）,通过完成活动任务可获得大量元宝。`;
      return this.leadToTasks('BTN_SHOP_EXCHANGE_LOOK_TASK', '福利对换弹窗');
    }
    this.words.text = `您即将使用${orange(need)}个元宝对换【${goods}】，是否确认对换？`;
    this.Label.text = '确认对换';
    this.act = () => {
      treasureController.reqExchange(id);
      report('BTN_SHOP_EXCHANGE_SURE', '点击确认对换按钮');
    };
  }

  onBtnOk(): void {
    this.onBtnClose();
    this.act?.();
  }

  private leadToTasks(event: TreasureEvent, place: string): void {
    this.Label.text = '查看活动任务';
    this.act = () => {
      UIEmit.emit('treasureView', 'showTasks');
      report(event, `点击查看活动任务（${place}）`);
    };
  }
}

export default (
  <Dialog name="TreasureDialogView" component={TreasureDialogView} title="福利对换" size={[760, 420]}>
    <Fitted picture={TOKEN} size={[140, 140]} at={[-260, 34]} />
    <RichText
      name="words"
      bold
      fontSize={26}
      color="#5b82bc"
      overflow="wrap"
      align="left"
      size={[490, 0]}
      at={[80, 34]}
    />
    <Button
      name="btnOk"
      kind="gold"
      size={[300, 84]}
      at={[0, -130]}
      on={calls<TreasureDialogView>('onBtnOk')}
    />
  </Dialog>
);

declare module '#framework/uibus/views' {
  interface Views {
    treasureDialogView: TreasureDialogView;
  }
}
