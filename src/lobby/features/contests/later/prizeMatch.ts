import { ControllerChannel } from '#framework/events/controllerChannel';
import type { DaJiangSaiInfo } from '#lobby/base/data/daJiangSai';

export interface MatchReport {
  state: number;
  rank: number;
  /** 0 for a player who had none. */
  oldrank: number;
}

type MatchMessages = { respConnectMatch: [match: DaJiangSaiInfo]; reportMatchInfo: [report: MatchReport] };

/** The link to the grand prize match, which tells of its beginning and of the player's rank: there is no match. */
class DaJiangSaiServerController extends ControllerChannel<MatchMessages> {
  readonly className = 'DaJiangSaiServerController';

  reqDaJiangSai(): void {}
}

export const daJiangSaiServerController = new DaJiangSaiServerController();

export const daJiangSaiController = {
  /** Whether the player falls into a lower tier of the prizes. */
  isDownRankAward: (_rank: number, _before: number): boolean => false,
};
