import { Format } from '#framework/format/format';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { UserData } from '#session/userData';

const SECOND = 1000;

/** How often something has happened to the player today. The time of the last one is stored beside the count. */
export class DailyCount {
  constructor(
    private readonly countKey: string,
    private readonly timeKey: string,
    /** What the stored time counts, in milliseconds. */
    private readonly unit = SECOND,
  ) {}

  /** The last count, from whatever day. */
  stored(): number {
    return readLocalDataByNumid(UserData.numid, this.countKey, 0);
  }

  today(): number {
    const time = readLocalDataByNumid(UserData.numid, this.timeKey, 0) * this.unit;
    if (!Format.isSameDay(time, Date.now())) this.reset();
    return this.stored();
  }

  reset(): void {
    saveLocalDataByNumid(UserData.numid, this.countKey, 0);
  }

  add(): void {
    saveLocalDataByNumid(UserData.numid, this.countKey, this.today() + 1);
    saveLocalDataByNumid(UserData.numid, this.timeKey, Math.floor(Date.now() / this.unit));
  }
}

/** The player came back to the lobby from a game. */
export const gameReturns = new DailyCount(
  'ZW_GAMESCENE_TO_LOBBY_COUNT',
  'ZW_GAMESCENE_TO_LOBBY_COUNT_TIME',
  1,
);
