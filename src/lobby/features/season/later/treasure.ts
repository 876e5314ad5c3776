import * as read from '#framework/format/read';
import { ActivityClient } from '#lobby/base/requests/activityClient';
import { UserData } from '#session/userData';

/** Times in seconds; `red_dot` is how much waits for the player. */
const readInfo = read.record({ stime: read.number, etime: read.number, red_dot: read.number });
type TreasureInfo = read.Read<typeof readInfo>;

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
    this.ask('202211/sktb/info', { numid, areaid }, readInfo, ({ code, data }) => {
      if (code !== 0 || !data) return;
      treasureData.baseInfo = data;
      this.HandleMsg('updateTreasureBaseInfo', data);
    });
  }
}

export const treasureController = new TreasureController();
