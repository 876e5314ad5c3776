import { fields, Node } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { Closable } from '#framework/views/closable';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { gamesWith } from '#lobby/base/data/gameInfoList';
import { getHasLoaclGame } from '#lobby/base/data/gameList';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { showRows } from '#lobby/base/screens/rows';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import type { GoldRecord } from '#session/rooms/gameRecords';
import { hallRecordController } from './hallRecordController';
import { RecordNodeUC } from './recordNodeUC';
import { isWithinWeek } from './week';

/** The tab of all games. */
const ALL = 'all';

const { SKRVD, VQSK } = GameIDList;
export const recordedGames: readonly number[] = gamesWith(game => game.recordPicture, [VQSK, SKRVD]);

const visits: Record<number, number> = {
  [GameIDList.VQSK]: TK_ID.ZW_TK_EVENT_BTN_USER_CENTER_RECORD_VQSK,
  [GameIDList.DVSK]: TK_ID.ZW_TK_EVENT_BTN_USER_CENTER_RECORD_DVSK,
  [GameIDList.MWSK]: TK_ID.ZW_TK_EVENT_BTN_USER_CENTER_RECORD_MWSK,
  [GameIDList.TPMJ]: TK_ID.ZW_TK_EVENT_BTN_USER_CENTER_RECORD_TPMJ,
  [GameIDList.Tresmo]: TK_ID.ZW_TK_EVENT_BTN_USER_CENTER_RECORD_TRS,
};

export type Tab = [key: string, caption: string];

/** The games at tables for gold of the last seven days, with a tab for each of the lobby's games. */
export abstract class GoldRecordList extends fields(Closable, {
  RecordItem: Node,
  RecordContent: Node,
  NoRecordSign: Node,
  BtnDownRecord: Node,
}) {
  /** The games that have tabs, in their order. */
  protected abstract readonly games: readonly number[];
  /** Makes the tabs of these games, by key and caption, and chooses the first. */
  protected abstract showTabs(tabs: Tab[]): void;

  override start(): void {
    hallRecordController.init();
    hallRecordController.follow(this, { downloadRecord: () => this.onDownloadRecord() });
  }

  override onEnable(): void {
    this.BtnDownRecord.active = hallRecordController.isShowRecordDonwUp();
    this.rebuild();
  }

  onDownloadRecord(): void {
    this.rebuild();
  }

  onBtnDonwloadRecord(): void {
    playClick();
    hallRecordController.reqDownloadRecord();
  }

  /** The event that tells of a look at a game's tab. */
  protected visitOf(gameId: number): number | undefined {
    return visits[gameId];
  }

  protected showTab(key: string): void {
    this.showGameRecord(key === ALL ? 0 : Number(key));
  }

  /** Those of one game, or with 0 all. */
  showGameRecord(gameId: number): void {
    const event = this.visitOf(gameId);
    if (event) reportEvent(event, '点击战绩页签');
    const records = hallRecordController.getGoldRecords().filter(record => isListed(record, gameId));
    const rows = showRows(this.RecordContent, this.RecordItem, records.length);
    for (const [i, record] of records.entries()) fill(rows[i].getComponent(RecordNodeUC)!, record);
    this.NoRecordSign.active = !records.length;
  }

  private rebuild(): void {
    const games = this.games.filter(id => getHasLoaclGame(id));
    const tabs = games.map((id): Tab => [String(id), HallData.getGamenameByGameid(id)]);
    this.showTabs([[ALL, '全部'], ...tabs]);
  }
}

/** Whether a list shows a record at all: not when it is too old, or when the lobby no longer has its game. */
function isListed({ date, gameid }: GoldRecord, gameId: number): boolean {
  const isOfTab = !gameId || Number(gameid) === gameId;
  return isOfTab && isWithinWeek(date) && getHasLoaclGame(gameid);
}

function fill(row: RecordNodeUC, record: GoldRecord): void {
  row.setGameName(Number(record.gameid));
  row.setBaseScore(record.basescore);
  row.setSlefWinLost(record.winLost);
  row.setDate(record.date);
  row.setFpData(record.fpFile, record);
}
