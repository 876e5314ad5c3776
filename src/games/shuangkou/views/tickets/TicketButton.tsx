import {
  Component,
  calls,
  component,
  fields,
  Label,
  Node,
  type NodeProps,
  RichText,
  Sprite,
  stopTweens,
  tween,
} from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { colored } from '#framework/format/colored';
import { Hall } from '#framework/hall';
import { pfbm } from '#framework/ui/pfbm';
import { isAnyShowing } from '#games/common/model/between/dialogs';
import { RESULT_ART, TIP_ORANGE } from '#games/common/views/result/index';
import { Icon, Piece, Text, withTap } from '#kit';
import { RoomData } from '#session/rooms/index';
import { isOpenTicketAct } from '../../model/controllers/currentRoom';
import type { TicketActInfo } from '../../model/table/room';
import { TableData } from '../../model/table/TableData';
import { countGameStart, initTicketData, takeFirstTip } from './dailyCounts';
import { reportTicketTap, ticketProgress } from './progress';

/** Seconds. */
const FIRST_TIP_AFTER = 0.5;
const AWARD_AFTER = 1;
const LOOK_AGAIN_AFTER = 0.5;
const PROGRESS_TIP_AFTER = 1.5;

const plain = (text: string): string => colored('#4c5465', text);

function progressTip(): string {
  const { isDone, left, awd } = ticketProgress();
  if (isDone) return plain('今日已达上限，请明日再来~');
  return (
    plain('再玩') +
    colored(TIP_ORANGE, ` ${left} `) +
    plain('局免费拿') +
    colored(TIP_ORANGE, ` ${awd}福利券`)
  );
}

/** Shows how many hands are left to the day's welfare coupons, and says so at set moments. */
@component('TicketButton_42038')
export class TicketButton extends fields(Component, {
  btnTicketAct: Node,
  textTicketAward: Label,
  textTicketProgress: Label,
  TicketTips: Node,
  TicketTipsRichText: RichText,
}) {
  /** The menu hears these for it. */
  readonly events = {
    ticketActInfo: (info: TicketActInfo): void => this.showProgress(info),
    showTicketBtn: (shown: boolean): void => {
      this.btnTicketAct.active = shown;
    },
    gameStart: (): void => {
      const config = Hall.HallData.getTicketActConfig().GameConfig?.[RoomData.getCurGameId()];
      if (isOpenTicketAct() && countGameStart() === config?.secendTimes)
        this.say(plain('福利券可在大厅领奖中心使用'));
    },
    onWinLost: (): void => {
      if (!ticketProgress().isDone) this.scheduleOnce(() => this.say(progressTip()), PROGRESS_TIP_AFTER);
    },
  };

  override onEnable(): void {
    if (!isOpenTicketAct()) return;
    initTicketData();
    if (takeFirstTip())
      this.scheduleOnce(() => this.say(plain('房间等级越高，福利券越多！')), FIRST_TIP_AFTER);
  }

  onBtnTicketAct(): void {
    reportTicketTap(
      TableData.isSelfPlaying()
        ? TK_ID.ZW_TK_EVENT_GAME_TICKET_ACT_BTN_ICON_PLAYING
        : TK_ID.ZW_TK_EVENT_GAME_TICKET_ACT_BTN_ICON_END,
    );
    this.say(progressTip());
  }

  private showProgress({ state, award }: TicketActInfo): void {
    if (!state) return;
    const { isDone, count, max, awd } = ticketProgress();
    this.btnTicketAct.active = true;
    this.textTicketProgress.text = isDone ? '休息中' : `${count}/${max}`;
    this.textTicketAward.text = `x${awd}`;
    if (award) this.scheduleOnce(() => this.showCoupons(award), AWARD_AFTER);
  }

  /** The player first answers what he is being offered. */
  private showCoupons(count: number): void {
    if (isAnyShowing()) return void this.scheduleOnce(() => this.showCoupons(count), LOOK_AGAIN_AFTER);
    const awards = { [Hall.PropConfig.propDebrisId]: count };
    pfbm.async().ui('awardBox', '', 'hall').show().callFun('onUpdateData', awards).autoTop();
  }

  private say(text: string): void {
    const { TicketTips: tip } = this;
    this.TicketTipsRichText.text = text;
    stopTweens(tip);
    Object.assign(tip, { active: true, opacity: 0 });
    tween(tip)
      .to(0.15, { opacity: 255 })
      .delay(5)
      .to(0.15, { opacity: 0 })
      .call(() => (tip.active = false))
      .start();
  }
}

export const Tickets = (props: NodeProps) => (
  <node name="tickets" {...props} component={TicketButton}>
    <node
      name="btnTicketAct"
      size={[104, 88]}
      active={false}
      {...withTap({ on: calls<TicketButton>('onBtnTicketAct') })}
    >
      <Icon icon="ticket" width={68} at={[-8, 14]} />
      <Text name="textTicketAward" style="red" fontSize={22} at={[28, 2]} />
      <Piece art="panel-dark" size={[92, 30]} at={[0, -29]}>
        <Text name="textTicketProgress" style="number" fontSize={20} />
      </Piece>
    </node>
    <node name="TicketTips" at={[-58, 0]} active={false}>
      {/* Narrow and low enough to keep clear of the result's title and the marquee. */}
      <Sprite src={`${RESULT_ART}tip-bubble`} size={[200, 88]} at={[-111, -14]}>
        <RichText
          name="TicketTipsRichText"
          fontSize={22}
          lineHeight={28}
          overflow="wrap"
          size={[170, 0]}
          at={[0, 2]}
        />
      </Sprite>
      <Sprite src={`${RESULT_ART}tip-tail`} angle={90} at={[-8, 0]} />
    </node>
  </node>
);
