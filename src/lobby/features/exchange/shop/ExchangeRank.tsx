/*
 * Shows the rank lists of the exchange, for players or prizes, by week or month. A tap on a pill
 * goes through `select`, which stores the choice, marks the pills and asks for the board. Just one
 * request is under way at a time, guarded by `isBusy`. The answer is compared with the current
 * choice, and if the player has moved on meanwhile, the right board is asked for instead of
 * drawing the wrong one.
 */
import { Component, calls, component, fields, Node, type NodeProps, Sprite, type Touch } from '#engine';
import { getNameWithTwoStar } from '#framework/format/names';
import { Text } from '#kit';
import { playClick } from '#lobby/base/data/soundConfig';
import { shopArt } from '#lobby/base/offer/shopArt';
import { RankBoard, RankBoardView, RankRow } from '#lobby/base/ranks/index';
import { ExchangeProtocol } from '#net/services/ExchangeProtocol';
import { awaitReply } from '../awaitReply';
import { exchangeLink } from '../model/link';
import { Pills, PillsView } from './Pills';

const { TYPE, REQTYPE } = ExchangeProtocol.ReqRankList.ENUM;

/**
 * Positions in `boards`, `PLAYERS` among the rows and `MONTH` within a row. They also match the
 * order of the pills.
 */
const [PLAYERS, MONTH] = [0, 1];
/** By type and period. */
const boards = [
  [TYPE.TP_COUNT_WEEK, TYPE.TP_COUNT_MONTH],
  [TYPE.TP_HOT_WEEK, TYPE.TP_HOT_MONTH],
];

/** The columns of the players' board. That of the best-selling prizes has two, in the places of the first two. */
const columns = [
  { name: 'Item_Name', x: -270, players: '玩家', prizes: '奖品' },
  { name: 'Item_Price', x: 0, players: '价格', prizes: '数量' },
  { name: 'Item_Content', x: 220, players: '奖品', prizes: '' },
  { name: 'Item_Count', x: 440, players: '数量', prizes: '' },
];

@component('ExchangeRank')
export class ExchangeRank extends fields(Component, {
  Node_RankType: PillsView,
  Node_RankTime: PillsView,
  Node_RankTitle: [Node],
  board: RankBoardView,
}) {
  private type = PLAYERS;
  private period = MONTH;
  /**
   * True from a request until its answer, or until the panel is disabled.
   */
  private isBusy = false;

  /**
   * Each time the panel appears it starts over with the players of the month.
   */
  override onEnable(): void {
    this.select(PLAYERS, MONTH);
  }

  /**
   * Answers are ignored while the panel is disabled and so can't clear the flag. Left set, it
   * would block the request at the next opening.
   */
  override onDisable(): void {
    this.isBusy = false;
  }

  onBtnRankType(_touch: Touch | null, type: number): void {
    playClick();
    this.select(type, this.period);
  }

  onBtnRankTime(_touch: Touch | null, period: number): void {
    playClick();
    this.select(this.type, period);
  }

  onUpdateData({ nType, nRinkInfo }: ExchangeProtocol.RespRankList): void {
    if (!this.enabledInHierarchy) return;
    // Must be cleared before the check below, which may ask again and would otherwise be turned
    // away as busy.
    this.isBusy = false;
    // Say the month is on its way and the player taps the week: the pill is marked, but no request
    // goes out. When the month arrives it doesn't match, so it is dropped and the week is
    // requested.
    if (nType !== boards[this.type][this.period]) return this.onReqRankInfo();
    const isPlayers = this.type === PLAYERS;
    for (const [type, title] of this.Node_RankTitle.entries()) title.active = type === this.type;
    this.board.show(nRinkInfo, (row, { nRank, szNick, szName, nPrice, nCount }) => {
      // The texts follow the order of `columns`. A prize has just two, so its name and count fill
      // the first two columns and the others are emptied. The names of players are shortened with
      // stars.
      const texts = isPlayers ? [getNameWithTwoStar(szNick), nPrice, szName, nCount] : [szName, nCount];
      row.show(nRank, Object.fromEntries(columns.map(({ name }, i) => [name, texts[i] ?? ''])));
    });
    this.board.scrollToTop();
  }

  /**
   * Stores the choice before asking, since the request reads it from the fields. The pills are
   * marked at once, even if the request has to wait for an earlier one.
   */
  private select(type: number, period: number): void {
    Object.assign(this, { type, period });
    this.Node_RankType.mark(type);
    this.Node_RankTime.mark(period);
    this.onReqRankInfo();
  }

  private onReqRankInfo(): void {
    if (this.isBusy) return;
    this.isBusy = true;
    const nType = boards[this.type][this.period];
    exchangeLink.ReqRankList({ nAskid: 1, nType, nRank: 0, nSize: 50, ucSelf: REQTYPE.HAVE_SELF });
    awaitReply();
  }
}

/**
 * There is one row of titles per type, numbered in the order of the types, because `onUpdateData`
 * shows the one whose index equals the type. The odd columns have the narrow style for amounts.
 * The count of a prize lands in the second column and so gets it as well.
 */
export const RankPanel = (props: NodeProps) => (
  <node component={ExchangeRank} {...props}>
    <Sprite src={shopArt('rail')} size={[1060, 66]} at={[0, 277]}>
      <Pills
        name="Node_RankType"
        captions={['兑换达人', '热销奖品']}
        on={calls<ExchangeRank>('onBtnRankType')}
        at={[-352, 0]}
      />
      <Pills
        name="Node_RankTime"
        captions={['周榜单', '月榜单']}
        on={calls<ExchangeRank>('onBtnRankTime')}
        at={[352, 0]}
      />
    </Sprite>
    {(['players', 'prizes'] as const).map((kind, type) => (
      <node name={`Node_RankTitle${type}`} at={[0, 216]} active={type === PLAYERS}>
        <Text style="scene" text="名次" at={[-482, 0]} />
        {columns.map(column => (
          <Text style="scene" text={column[kind]} at={[column.x, 0]} />
        ))}
      </node>
    ))}
    <RankBoard size={[1060, 500]} emptyColor="#DDF6EE" at={[0, -60]}>
      <RankRow size={[1052, 74]}>
        {columns.map(({ name, x }, i) => (
          <Text name={name} style={i % 2 ? 'amount' : 'strong'} size={[i % 2 ? 130 : 280, 38]} at={[x, 0]} />
        ))}
      </RankRow>
    </RankBoard>
  </node>
);
