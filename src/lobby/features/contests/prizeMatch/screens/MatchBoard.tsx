import { Component, component, fields, type NodeProps } from '#engine';
import { Text } from '#kit';
import { RankBoard, RankBoardView } from '#lobby/base/ranks/index';
import { RANKED, type Ranking } from '../replies';

import { COLUMNS, DaJiangSaiSetItem, MatchRow, ROW_WIDTH } from './MatchRow';

const HEADINGS = { place: '排名', player: '玩家', points: '积分', awards: '奖励' };

@component('MatchBoardView')
export class MatchBoardView extends fields(Component, { ZW_PlayerInfo_List: RankBoardView }) {
  private ownRank = 0;

  /** The player's own row is lit. */
  show({ ranklist, person }: Omit<Ranking, 'date'>): void {
    this.ownRank = person?.rank ?? 0;
    this.ZW_PlayerInfo_List.show(ranklist, ({ node }, entry) =>
      node.getComponent(DaJiangSaiSetItem)?.setPlayerInfoItem(entry, entry.rank === this.ownRank),
    );
    this.ZW_PlayerInfo_List.scrollToTop();
  }

  clear(): void {
    this.ownRank = 0;
    this.ZW_PlayerInfo_List.clear();
  }

  scrollToOwnRow(): void {
    const { rows } = this.ZW_PlayerInfo_List;
    if (this.ownRank < 1 || this.ownRank > RANKED || !rows.numItems) return;
    rows.scrollToPercentVertical(1 - this.ownRank / rows.numItems, 1);
  }
}

/** One day's ranking below the names of its columns. */
export const MatchBoard = ({ height, ...props }: NodeProps & { height: number }) => (
  <node name="ranking" component={MatchBoardView} {...props}>
    {Object.entries(COLUMNS).map(([column, x]) => (
      <Text
        style="heading"
        fontSize={22}
        text={HEADINGS[column as keyof typeof COLUMNS]}
        at={[x, height / 2 + 20]}
      />
    ))}
    <RankBoard name="ZW_PlayerInfo_List" size={[ROW_WIDTH, height]} empty="暂无排行">
      <MatchRow />
    </RankBoard>
  </node>
);
