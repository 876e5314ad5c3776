import { visitState } from '#session/visit';
import type { PersonalInfo } from '../common/records';
import { type Generation, type Period, POST_AWARD_TYPE, RANK_TYPE, SELECT_TYPE } from './config';
import { type Board, type NewStar, readNewStars, readScoreInfo } from './records';

export function awardTypeOf(period?: Period): number {
  if (period === undefined) return POST_AWARD_TYPE.TYPE_ALL;
  return period === SELECT_TYPE.TYPE_YEAR ? POST_AWARD_TYPE.TYPE_YEAR : POST_AWARD_TYPE.TYPE_MONTH;
}

/** The latest that the service has told of the audition. */
class AuditionRankData {
  /** Missing until the player has signed up. */
  applyInfo: PersonalInfo | undefined = undefined;
  scoreInfo = readScoreInfo({});
  newStars = readNewStars({});
  /** The prize flag. */
  red = 0;
  /** By generation and period. */
  private boards: (Board | undefined)[][] = [[], []];

  get isSignedUp(): boolean {
    return !!this.applyInfo;
  }

  /** Missing until it has been fetched. */
  getBoard(period: Period, kind: Generation = RANK_TYPE.CUR_TYPE): Board | undefined {
    return this.boards[kind][period];
  }

  setBoard(period: Period, kind: Generation, board: Board): void {
    this.boards[kind][period] = board;
  }

  getNewStarAward(period: Period): NewStar {
    return period === SELECT_TYPE.TYPE_YEAR ? this.newStars.year : this.newStars.month;
  }

  hasPrizes(period: Period): boolean {
    return (this.red & awardTypeOf(period)) !== 0;
  }
}

export const auditionRankData = visitState(() => new AuditionRankData());
