import { GameConfig } from '#framework/config/gameConfig';
import * as read from '#framework/format/read';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { ActivityClient, headOf } from '#lobby/base/requests/activityClient';
import type { OnReply } from '#lobby/base/requests/answers';
import { UserData } from '#session/userData';
import { visitState } from '#session/visit';

/** 1 once the service has given its last word on this player. */
const ANSWERED = 'ZW_LOBBY_REQUPGRADE_AWARD';
const FINAL_CODES = [0, -1, -2];

const readAward = read.record({ type: read.text, count: read.number });
export const readGift = read.record({
  /** They come as a list, or under any keys. */
  awards: read.made(read.table(readAward), awards => Object.values(awards).flatMap(award => award ?? [])),
});
type UpgradeGift = read.Read<typeof readGift>;

/** The one gift for a player whose account was upgraded. To ask for it is to take it. */
class UpgradeGiftController extends ActivityClient {
  readonly className = 'UpgradeGiftController';
  /** `seen` is called by the gift's popup. */
  readonly known = visitState((): UpgradeGift & { seen?: () => void } => ({ awards: [] }));

  /** Once the last word is known, nothing is asked and nothing answered. */
  reqUpgradeAward(answer: OnReply<UpgradeGift>): void {
    const { numid } = UserData;
    if (readLocalDataByNumid<number>(numid, ANSWERED, 0) === 1)
      return console.log('checkUpgradeAward:本地已请求领过升级大礼包');
    console.log('reqUpgradeAward:请求大礼包');
    this.claim('api/720', { ...headOf(720), channelid: GameConfig.channelid }, readGift, reply => {
      if (reply.code === 0) this.known.awards = reply.data?.awards ?? [];
      if (FINAL_CODES.includes(reply.code)) saveLocalDataByNumid(numid, ANSWERED, 1);
      answer(reply.code, reply.data, reply);
      // The popup waits for its turn, and the player may leave before.
      if (reply.code === 0) return new Promise<void>(seen => Object.assign(this.known, { seen }));
    });
  }
}

export const upgradeGiftController = new UpgradeGiftController();
