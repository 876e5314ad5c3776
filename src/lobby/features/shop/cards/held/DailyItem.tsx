import {
  Component,
  calls,
  component,
  fields,
  type Handler,
  Label,
  Node,
  type NodeProps,
  Sprite,
} from '#engine';
import { Button, Piece, Row, Text } from '#kit';
import { Fitted, Stamp, shopArt } from '#lobby/base/offer/index';
import { awardPicture, awardText } from '../awardLook';
import { AwardStatus, type Daily } from '../cardPage';
import { WIDTH } from '../Totals';
import type { MonthCardAward } from './monthCardAward';

/** Today's reward for the login, or for the task. */
@component('DailyItem')
export class DailyItem extends fields(Component, {
  Label_title: Label,
  Label_cur: Label,
  icon: Sprite,
  Label_award: Label,
  Button_goAward: Node,
  Button_goGame: Node,
  Sprite_none: Node,
}) {
  show({ title, need, done, award: { type, count }, status }: Daily): void {
    this.Label_title.text = title || '每日登陆游戏';
    this.Label_cur.text = need && done !== undefined ? `(${done}/${need})` : '（1/1）';
    this.icon.src = awardPicture(type, count);
    this.Label_award.text = awardText(type, count);
    this.showStatus(status);
  }

  showStatus(status: number): void {
    this.Button_goAward.active = status === AwardStatus.due;
    this.Sprite_none.active = status === AwardStatus.claimed;
    this.Button_goGame.active = status === AwardStatus.notYet;
  }
}

const LEFT = -WIDTH / 2 + 22;
const button = { size: [150, 68], at: [224, 0], active: false } satisfies NodeProps;

export const DailyRow = ({ text, on, ...props }: NodeProps & { text: string; on: Handler }) => (
  <Piece art="cell" size={[WIDTH, 100]} component={DailyItem} {...props}>
    <Text style="heading" fontSize={28} text={text} anchor={[0, 0.5]} at={[LEFT, 20]} />
    <Row anchor={[0, 0.5]} spacing={4} at={[LEFT, -20]}>
      <Text name="Label_title" style="quiet" />
      <Text name="Label_cur" style="quiet" />
    </Row>
    <Fitted picture={shopArt('gold-1')} size={[96, 76]} at={[-22, 4]} />
    <Text name="Label_award" style="amount" fontSize={24} size={[120, 34]} at={[84, 0]} />
    <Button name="Button_goAward" kind="gold" text="领取" on={on} {...button} />
    <Button name="Button_goGame" text="去完成" on={calls<MonthCardAward>('onBtnGoGame')} {...button} />
    <Stamp name="Sprite_none" at={button.at} active={false} />
  </Piece>
);
