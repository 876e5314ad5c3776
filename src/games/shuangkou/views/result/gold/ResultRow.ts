import { Component, callHandler, calls, component, fields, frameAt, Label, Node, Sprite } from '#engine';
import { seatAmount } from '#framework/format/amounts';
import { dealNickNameShort } from '#framework/format/names';
import { propWinorLose, RESULT_ART } from '#games/common/views/result/index';
import { playEffect, SoundConfig } from '../../../model/SoundConfig';
import { OWN_SEAT, PARTNER_SEAT } from '../../../model/table/Seating';
import { TableData } from '../../../model/table/TableData';
import { seatArt } from '../../tableArt';
import { isCutShort, signed } from '../endKinds';
import { Flag } from '../FlagMark';
import type { ResultFlagKind } from '../flags';
import { arrangeColumns } from './columns';
import { auditionTitle, bonusesOf, calcMul, doubledBy, flagTip, goldSums } from './explanations';
import type { ResultLayerNew } from './ResultLayerNew';
import { flagOf, type Standings } from './standings';
import { bonusTip, plainTip, sumsTip } from './tipContents';

const INKS = { win: '#E02A00', loss: '#226FD5', plain: '#665C5C' };
const LAST_PLACE = 3;

/** One player's line of the result, with the buttons that explain it. */
@component('ResultRow_42038')
export class ResultRow extends fields(Component, {
  strip: Sprite,
  order: Sprite,
  team: Node,
  nickname: Label,
  base: Label,
  mul: Label,
  btnIcon: Node,
  doubleBombFlagNode: Node,
  score: Label,
  matchScore: Label,
  sprVip: Node,
  infoBtn: Node,
  flag: Flag,
  propTip: propWinorLose,
}) {
  /** The server's. */
  private seat = 0;
  private hasWon = false;
  private flagKind?: ResultFlagKind;

  show(seat: number, { places, hasWon }: Standings): void {
    this.seat = seat;
    this.hasWon = hasWon;
    const { sEndType, iScore } = TableData.winLostResult;
    const isPlayedOut = !isCutShort(sEndType);
    const isOwn = this.localSeat === OWN_SEAT;
    this.colour(isOwn ? (hasWon || !isPlayedOut ? 'win' : 'loss') : 'plain');
    arrangeColumns(this.node, !!auditionTitle());

    this.nickname.text = dealNickNameShort(TableData.getResultPlayer()[seat]?.shortName ?? `测试0${seat}`);
    this.base.text = TableData.getBase();
    this.mul.text = TableData.getWinLostExtraMut()[seat] ?? 0;
    this.score.text = seatAmount(iScore[seat] ?? 0);
    this.order.node.active = isPlayedOut && places[seat] < LAST_PLACE;
    if (this.order.node.active) this.order.frame = frameAt(seatArt(`rank-${places[seat] + 1}`));
    this.team.active = this.localSeat === PARTNER_SEAT;
    this.btnIcon.active = isOwn && !TableData.isClassic();
    this.doubleBombFlagNode.active = isOwn && hasWon && isPlayedOut && doubledBy(seat) > 0;
    this.propTip.setPropData(undefined);
    this.showLateNews();
  }

  /** What the server may send after the result. */
  showLateNews(): void {
    this.flagKind = flagOf(TableData.winLostResult, this.seat);
    this.flag.show(this.flagKind);
    this.infoBtn.active = bonusesOf(this.seat).length > 0;
    const { bSignUp, nChangeScore, nMatchExtraScore } = TableData.getAuditionResult(this.localSeat);
    this.matchScore.node.active = !!auditionTitle();
    this.matchScore.text = bSignUp ? signed(nChangeScore) : '未报名';
    this.sprVip.active = nMatchExtraScore > 0;
  }

  showPropInfo(): void {
    this.propTip.setPropData(TableData.getUsePayProp()[this.seat], this.localSeat === OWN_SEAT);
  }

  onIconTipCB(): void {
    playEffect(SoundConfig.click);
    this.doubleBombFlagNode.active = false;
    callHandler(
      this.node,
      calls<ResultLayerNew>('openTip'),
      this.btnIcon,
      sumsTip([...calcMul(TableData.winLostResult, this.seat, this.hasWon), ...goldSums(this.seat)]),
    );
  }

  onFlagTipCB(): void {
    playEffect(SoundConfig.click);
    const text = this.flagKind && flagTip(this.flagKind, this.seat);
    if (text) callHandler(this.node, calls<ResultLayerNew>('openTip'), this.flag.node, plainTip(text));
  }

  onBonusInfoBtn(): void {
    callHandler(this.node, calls<ResultLayerNew>('openTip'), this.infoBtn, bonusTip(bonusesOf(this.seat)));
  }

  private get localSeat(): number {
    return TableData.seatToLocal(this.seat);
  }

  private colour(look: keyof typeof INKS): void {
    this.strip.frame = frameAt(`${RESULT_ART}row-${look}`);
    for (const label of [this.nickname, this.base, this.mul, this.score, this.matchScore])
      label.color = INKS[look];
  }
}
