import {
  Component,
  calls,
  component,
  fields,
  Label,
  Node,
  type NodeProps,
  Progress,
  RichText,
  Sprite,
} from '#engine';
import { colored } from '#framework/format/colored';
import { Button, ProgressBar, Text } from '#kit';
import { NIGHT, passArt } from '../art';
import type { PassPage } from '../records';
import type { RivEvivEdavBtnTouch } from './rivEvivEdavBtnTouch';

const bright = (text: string | number): string => colored('#fffeaf', text);

/** The player's level, with the experience of that level or of this week. */
@component('PassLevelPanel')
export class PassLevelPanel extends fields(Component, {
  Label_LV: Label,
  Label_JY: RichText,
  ProgressBar_lv: Progress,
  Layout_Btn: Node,
  RichText_week: RichText,
}) {
  show(page: PassPage, isWeekly: boolean): void {
    const [got, most] = isWeekly
      ? [page.exp_cuweek_volume, page.exp_week_limit]
      : [page.exp_culv_volume, page.per_lv_need_exp];
    this.Label_LV.text = String(page.user_lv);
    this.Label_JY.text = `${isWeekly ? '本周任务经验上限：' : ''}${bright(got)}/${most}`;
    this.ProgressBar_lv.progress = most && got / most;
    this.Layout_Btn.active = !isWeekly;
    this.RichText_week.node.active = isWeekly;
    this.RichText_week.text = bright('本周剩余：') + page.countdown_week;
  }
}

export const LevelPanel = (props: NodeProps) => (
  <Sprite src={passArt('panel-night')} component={PassLevelPanel} size={[440, 148]} {...props}>
    <Sprite src={passArt('level-shield')} scale={0.92} at={[-158, 2]} />
    <Text name="Label_LV" style="title" fontSize={42} outline={NIGHT} at={[-158, -2]} />
    <RichText
      name="Label_JY"
      fontSize={22}
      bold
      color="#ffffff"
      overflow="shrink"
      size={[312, 30]}
      at={[54, 50]}
    />
    <ProgressBar name="ProgressBar_lv" width={296} height={22} at={[54, 20]} />
    <node name="Layout_Btn" at={[54, -30]}>
      <Button
        name="Button_shopJY"
        text="购买等级"
        size={[148, 62]}
        on={calls<RivEvivEdavBtnTouch>('onBtnShopLV')}
        at={[-77, 0]}
      />
      <Button
        name="Button_getJY"
        text="获取经验"
        size={[148, 62]}
        on={calls<RivEvivEdavBtnTouch>('onBtngetJY')}
        at={[77, 0]}
      />
    </node>
    <RichText name="RichText_week" fontSize={24} color="#ffffff" at={[54, -30]} active={false} />
  </Sprite>
);
