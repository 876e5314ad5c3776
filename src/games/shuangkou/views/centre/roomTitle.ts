import { deployment } from '#framework/config/deployment';
import { ENUM_GAME_MODE } from '../../model/rules/cardRules';
import { TableData } from '../../model/table/TableData';

const { title, short } = deployment.onlineMatch;
const CONTESTS = {
  audition: { title: '电视海选赛', base: '海选赛底分：100' },
  onlineMatch: { title, base: `${short}底分：100` },
};

/** The texts of a room that counts for a contest. */
export function audition(): { title: string; base: string } | undefined {
  if (TableData.isAuditionGameRoom()) return CONTESTS.audition;
  return TableData.isAuditionGameRoomTV() ? CONTESTS.onlineMatch : undefined;
}

function titleOfMode(): string | undefined {
  switch (TableData.getGameMode()) {
    case ENUM_GAME_MODE.ZW_GAME_STEP_VQSK:
      return TableData.getIsDoubleBomb() ? 'Fenka翻倍牌' : undefined;
    case ENUM_GAME_MODE.ZW_GAME_STEP_SVSK:
      return 'Drova双扣';
    case ENUM_GAME_MODE.ZW_GAME_STEP_MWSK:
      return 'Mesrin双扣';
  }
}

export const roomTitle = (given?: string): string =>
  audition()?.title || given || titleOfMode() || 'Fenka双扣';
