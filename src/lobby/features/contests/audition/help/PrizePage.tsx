import {
  Component,
  callHandler,
  calls,
  component,
  fields,
  Label,
  Node,
  ScrollView,
  type Toggle,
} from '#engine';
import { purseText } from '#framework/format/amounts';
import { Column, Piece, refill, ScrollBox, Text, withTap } from '#kit';
import { playClick } from '#lobby/base/data/soundConfig';
import { Fitted } from '#lobby/base/offer/index';
import { auditionRankController } from '../auditionRankController';
import { auditionRankData } from '../auditionRankData';
import { PERIODS, type Period, RANK_TYPE, SELECT_TYPE } from '../config';
import { BoardTabs, periodOf } from '../parts/BoardTabs';
import { EMPTY_BOARD } from '../records';
import type { AuditionHelpLayer } from './auditionHelpLayer';
import { PAGE, Paragraph } from './Paragraph';
import { type PrizeFace, prizeFace, type Tip } from './prizeFaces';
import { prizeLines } from './prizeTable';

@component('AuditionPrizeSlot')
class PrizeSlot extends Component {
  onBtnTip(_: unknown, tip?: Tip): void {
    if (tip) callHandler(this.node, calls<AuditionHelpLayer>('showTip'), this.node, tip);
  }
}

const Slot = ({ face, place }: { face: PrizeFace; place: number }) => (
  <node
    name={`node${place + 1}`}
    component={PrizeSlot}
    size={[210, 80]}
    at={[place * 230 - 10, 0]}
    {...withTap({ on: calls<PrizeSlot>('onBtnTip'), data: face.tip })}
  >
    <Fitted picture={face.picture} size={[72, 72]} at={[-62, 0]} />
    <Text
      name="txtNum"
      style="amount"
      align="left"
      text={`x${purseText(face.count)}`}
      size={[120, 40]}
      at={[44, 0]}
    />
  </node>
);

const PrizeRow = ({ title, faces }: { title: string; faces: PrizeFace[] }) => (
  <Piece art="cell" name="nodeItem" size={[PAGE[0], 88]}>
    <Text name="txtRank" style="heading" fontSize={28} text={title} at={[-250, 0]} />
    {faces.map((face, place) => (
      <Slot face={face} place={place} />
    ))}
  </Piece>
);

@component('AuditionPrizePage')
export class PrizePageView extends fields(Component, { txtAwardContent: Label, table: Node }) {
  private curAwardConfType: Period = SELECT_TYPE.TYPE_YEAR;
  private plainInYuan = false;

  fill(plainInYuan: boolean): void {
    this.plainInYuan = plainInYuan;
    const { year, month } = auditionRankData.newStars;
    this.txtAwardContent.text = `2.年榜积分达到${year.need}积分或者月榜积分达到${month.need}积分，将获得参赛\n奖励（新星奖）；`;
    this.showTable();
    for (const period of PERIODS.filter(one => !auditionRankData.getBoard(one)))
      auditionRankController.getRank(period, RANK_TYPE.CUR_TYPE, () => this.isValid && this.showTable());
  }

  override onEnable(): void {
    this.getComponent(ScrollView)!.scrollToTop();
  }

  onBoardTab(tab: Toggle): void {
    playClick();
    this.curAwardConfType = periodOf(tab);
    this.showTable();
  }

  private showTable(): void {
    const period = this.curAwardConfType;
    const lines = prizeLines(
      auditionRankData.getBoard(period) ?? EMPTY_BOARD,
      auditionRankData.getNewStarAward(period),
    );
    const rows = lines.map(({ title, awards }) => (
      <PrizeRow title={title} faces={awards.flatMap(item => prizeFace(item, this.plainInYuan) ?? [])} />
    ));
    refill(this.table, rows);
  }
}

export const PrizePage = () => (
  <ScrollBox name="prizePage" component={PrizePageView} size={PAGE} spacing={6} active={false}>
    <Paragraph isHeading text="线上奖励：" />
    <Paragraph text="报名参与海选赛奖励，积累积分将获得额外大奖：" />
    <Paragraph text="1.年榜和月榜前50名将额外获得上榜大奖；" />
    <Paragraph name="txtAwardContent" />
    <BoardTabs captions={['年榜奖励', '月榜奖励']} tab={[220, 64]} size={[PAGE[0], 76]} />
    <Column name="table" spacingY={6} />
  </ScrollBox>
);
