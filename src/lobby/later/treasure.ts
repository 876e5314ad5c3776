import { UserData } from '#session/userData';
import { ActivityClient } from './activityClient';

/** Times in seconds. */
interface TreasureInfo {
  stime: number;
  etime: number;
  /** How much waits for the player. */
  red_dot: number;
}

/** What the service has told of the treasure hunt. */
export const treasureData = {
  baseInfo: null as TreasureInfo | null,

  get openAct(): boolean {
    const now = Math.ceil(Date.now() / 1000);
    return !!this.baseInfo && this.baseInfo.stime <= now && now <= this.baseInfo.etime;
  },
};

/** The treasure hunt. */
class TreasureController extends ActivityClient<{
  updateTreasureBaseInfo: [info: TreasureInfo];
  updateTreasureRed: [];
}> {
  readonly className = 'TreasureController';

  reqBaseInfo(): void {
    const { areaid, numid } = UserData;
    this.ask<TreasureInfo>('202211/sktb/info', { numid, areaid }, ({ code, data }) => {
      if (code !== 0 || !data) return;
      treasureData.baseInfo = data;
      this.HandleMsg('updateTreasureBaseInfo', data);
    });
  }
}

export const treasureController = new TreasureController();
