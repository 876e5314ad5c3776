import { Component, component, fields, Label, Node, type NodeProps, Sprite } from '#engine';
import { prizeAmount } from '#framework/format/amounts';
import { Text } from '#kit';
import { showFace } from '#lobby/base/boxes/showFace';
import { GetProp } from '#lobby/base/props/getProp';
import { RankRow, RankRowView } from '#lobby/base/ranks/index';
import type { Award, RankEntry } from '../replies';

export const ROW_WIDTH = 840;
/** The middles of the columns. */
export const COLUMNS = { place: -376, player: -180, points: 20, awards: 258 };

const SLOTS = 2;

function placeOf({ rank, signtimes }: RankEntry): number | string {
  return signtimes === 0 ? '未报名' : rank || '未上榜';
}

@component('MatchAward')
class MatchAward extends fields(Component, { award: Node, awardText: Label }) {
  /** Neighbouring rows mostly win the same, and a recycled one then keeps its picture. */
  private shown = '';

  show(award?: Award): void {
    this.node.active = !!award;
    if (!award) return;
    const { type, id, count } = award;
    const { pathPic, pathSpine } = GetProp.getInstance().getPropPath(
      type.endsWith('prop') ? id : type,
      count,
    );
    this.awardText.text = `${prizeAmount(count)}${!pathPic && pathSpine ? '天' : ''}`;
    if (this.shown === pathPic + pathSpine) return;
    this.shown = pathPic + pathSpine;
    showFace(this.award, { picture: pathPic, spine: pathSpine });
  }
}

/** Fills a row of the match's boards. */
@component('daJiangSaiSetItem')
export class DaJiangSaiSetItem extends fields(Component, {
  head: Sprite,
  award0: MatchAward,
  award1: MatchAward,
}) {
  setPlayerInfoItem(entry: RankEntry | undefined, isLit: boolean): void {
    this.node.active = !!entry;
    if (!entry) return;
    const { nickname, count, sex, awards } = entry;
    this.node.getComponent(RankRowView)?.show(placeOf(entry), { nickname, jifen: count }, isLit);
    this.head.node.active = sex >= 0;
    if (sex >= 0) this.head.src = `hall:res/texture/public/Head/main_img_face_${Math.min(sex, 1)}`;
    const [first, second] = awards.filter(({ type }) => type);
    this.award0.show(first);
    this.award1.show(second);
  }
}

export const MatchRow = (props: NodeProps) => (
  <RankRow name="ZW_PlayerInfo_Item" size={[ROW_WIDTH, 68]} component={DaJiangSaiSetItem} {...props}>
    <Sprite name="head" size={[52, 52]} at={[-296, 1]} />
    <Text name="nickname" style="strong" align="left" size={[200, 38]} at={[COLUMNS.player + 22, 1]} />
    <Text name="jifen" style="strong" color="#1c7664" size={[130, 38]} at={[COLUMNS.points, 1]} />
    {Array.from({ length: SLOTS }, (_, i) => (
      <node name={`award${i}`} component={MatchAward} at={[COLUMNS.awards + 156 * i - 118, 1]}>
        <node name="award" size={[54, 54]} />
        <Text name="awardText" style="amount" fontSize={24} align="left" size={[88, 34]} at={[78, 0]} />
      </node>
    ))}
  </RankRow>
);
