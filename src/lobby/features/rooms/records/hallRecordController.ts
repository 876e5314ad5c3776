import { localStore } from '#engine';
import { deployment } from '#framework/config/deployment';
import { ControllerChannel } from '#framework/events/controllerChannel';
import * as read from '#framework/format/read';
import { DAY_MS } from '#framework/format/times';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { Script } from '#lobby/base/requests/scripts';
import {
  type BoxRoomRecord,
  boxRoomRecordsKey,
  type GoldRecord,
  goldRecordsKey,
  parseGoldRecord,
  readRecords,
} from '#session/rooms/gameRecords';
import { UserData } from '#session/userData';

const DOWNLOAD = 2;
const UNLOCKED = 'ShowRecord';

/** `index` counts from 1. */
export const readPiece = read.record({ index: read.number, total: read.number, data: read.text });
type Piece = read.Read<typeof readPiece>;

type RecordMessages = {
  /** A record has come from the server and is stored. */
  downloadRecord: [];
};

/** Reads the games that the device keeps, and moves them up to the server and down from it. */
class HallRecordController extends ControllerChannel<RecordMessages> {
  readonly className = 'hallRecordController';
  /** Who may move records, as a list of player numbers with commas. */
  recordNumid = deployment.recordNumid;
  /** The record that is arriving. */
  buffer = '';
  /** The piece that came last. */
  private received = 0;

  init(): void {
    this.clear();
    lobbyAwardController.follow(this, {
      respDownloadRecord: piece => this.respDownloadRecord(readPiece(piece)),
    });
  }

  getGoldRecords(): GoldRecord[] {
    return readRecords(goldRecordsKey());
  }

  getBoxRoomRecords(): BoxRoomRecord[] {
    return readRecords(boxRoomRecordsKey());
  }

  /** Those of one day. The date becomes that day's midnight. */
  getBoxRoomRecordsByDate(day: Date): BoxRoomRecord[] {
    const midnight = day.setHours(0, 0, 0, 0);
    return this.getBoxRoomRecords().filter(({ date }) => date >= midnight && date < midnight + DAY_MS);
  }

  /** Once a player has been allowed to move records, everybody on this device can. */
  isShowRecordDonwUp(): boolean {
    if (localStore.getItem(UNLOCKED) === '1') return true;
    const { numid } = UserData;
    const isAllowed = !!numid && this.recordNumid.split(',').includes(String(numid));
    if (isAllowed) localStore.setItem(UNLOCKED, '1');
    return isAllowed;
  }

  reqUploadRecord(record: string): void {
    lobbyAwardController.reqUploadRecord(record);
  }

  /** Fetches the record that was uploaded last. */
  reqDownloadRecord(): void {
    this.askAfter(0);
  }

  /** Only the next piece counts: an answer to an earlier download may still be on its way. */
  respDownloadRecord({ data, index, total }: Piece): void {
    if (index !== 1 && index !== this.received + 1) return;
    this.buffer = index === 1 ? data : this.buffer + data;
    this.received = index;
    if (index < total) return this.askAfter(index);
    this.received = 0;
    this.keep(this.buffer);
  }

  private askAfter(index: number): void {
    lobbyAwardController.onReqLobbyAward({ cmdid: DOWNLOAD, index }, Script.replays);
  }

  private keep(text: string): void {
    let record: GoldRecord;
    try {
      record = parseGoldRecord(text);
    } catch (error) {
      console.error('respDownloadRecord 解析复盘失败', error);
      return;
    }
    localStore.setItem(goldRecordsKey(), JSON.stringify([...this.getGoldRecords(), record]));
    this.HandleMsg('downloadRecord');
  }
}

export const hallRecordController = new HallRecordController();
