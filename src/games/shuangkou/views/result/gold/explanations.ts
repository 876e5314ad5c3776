import { deployment } from '#framework/config/deployment';
import { seatAmount } from '#framework/format/amounts';
import { colored } from '#framework/format/colored';
import { TIP_ORANGE } from '#games/common/views/result/index';
import { EndType } from '../../../model/gameDefine';
import { ENUM_GAME_MODE } from '../../../model/rules/cardRules';
import type { ResultData } from '../../../model/table/ResultData';
import { SEATS } from '../../../model/table/Seating';
import { TableData } from '../../../model/table/TableData';
import { endWord, isCutShort, signed } from '../endKinds';
import { FLAG_WORDS, type ResultFlagKind } from '../flags';
import { seatAfter } from './standings';

// What the result says in words. Seats are the server's.

export type Term = [caption: string, value: string];

/** In the order of `getSKMulValue`. */
const KOU_KINDS: number[] = [EndType.EndType_ShuangKou, EndType.EndType_DanKou, EndType.EndType_PingKou];
const FEE_WHEN_UNKNOWN = 10;

const signedGold = (gold: number): string => (gold > 0 ? '+' : '') + seatAmount(gold);

/** By how much doubled bombs have multiplied a seat's win, or 0. */
export const doubledBy = (seat: number): number =>
  TableData.getIsDoubleBomb() ? (TableData.getWinLostExtraDouble()[seat] ?? 0) : 0;

/** How a seat's multiplier came about: sums, each with its result as the first term. */
export function calcMul({ sEndType, sGong }: ResultData, seat: number, hasWon: boolean): Term[][] {
  const { winTime, loseTime } = TableData.getGameMut();
  const kind = TableData.getSKMulValue()[KOU_KINDS.indexOf(sEndType)] ?? 0;
  const side = hasWon ? winTime : -loseTime;
  const contribution = sGong[seat] ?? 0;

  const sum: Term[] = [
    ['结算倍数', String(kind * side + contribution)],
    ['双/单/平扣', kind ? `${side < 0 ? -kind : kind}(${endWord(sEndType)})` : '0'],
    ['炸弹倍数', `x${Math.abs(side)}`],
  ];
  if (contribution !== 0 || TableData.getGameMode() === ENUM_GAME_MODE.ZW_GAME_STEP_VQSK)
    sum.push(['贡献分', signed(contribution)]);

  const doubled = doubledBy(seat);
  if (doubled <= 0 || side <= 1) return [sum];
  const bombs: Term[] = [
    ['炸弹倍数', String(side)],
    ['基础倍数', String(Math.floor(side / doubled))],
    ['翻倍倍数', `x${doubled}`],
  ];
  return [sum, bombs];
}

/** What else has changed a seat's gold, which is then not its base times its multiplier. */
export function goldSums(seat: number): Term[][] {
  const { iScore, sEndType } = TableData.winLostResult;
  const played = TableData.getBase() * (TableData.getWinLostExtraMut()[seat] ?? 0);
  const { nUseNoPayProp = 0, nUseDoublePayProp = 0 } = TableData.getUsePayProp()[seat] ?? {};
  const { nVipBonus = [], nHeadBonus = [], nRoleBonus = [] } = TableData.getExtraBonus() ?? {};
  const bonus = [nVipBonus, nHeadBonus, nRoleBonus].reduce((sum, gold) => sum + (gold[seat] ?? 0), 0);
  const card = nUseNoPayProp + nUseDoublePayProp;
  const isPenalised = SEATS.some(each => TableData.getTrustPunishment(each) !== 0);
  const cause = sEndType === EndType.EndType_TaoPao ? 'escape' : isPenalised ? 'penalty' : 'cap';
  const changes: [string, number][] = [
    ['加成', bonus],
    ['道具', card],
    [FLAG_WORDS[cause], iScore[seat] - played - bonus - card],
  ];
  const terms = changes
    .filter(([, gold]) => gold)
    .map(([caption, gold]): Term => [caption, signedGold(gold)]);
  return terms.length
    ? [[['金币', signedGold(iScore[seat])], ['底分x倍数', signedGold(played)], ...terms]]
    : [];
}

function penaltyTip(seat: number): string {
  const gold = colored(TIP_ORANGE, seatAmount(Math.abs(TableData.getTrustPunishment(seat))));
  const cause = `托管时间超过${colored(TIP_ORANGE, TableData.trustPunishTime)}秒`;
  return TableData.getTrustPunishment(seatAfter(seat, 2)) < 0
    ? `${cause},本场承担对家损失${gold}金币（损失不包含贡献分输赢）`
    : `${cause},本场赢${gold}金币清零`;
}

export const flagTip = (kind: ResultFlagKind, seat: number): string | undefined =>
  ({
    floor: '携带金币量低于当前房间金币下限',
    cap: '赢取的金币不能超过自身携带金币',
    penalty: penaltyTip(seat),
    escape: '逃跑有一定数量的金币惩罚!',
    sweep: undefined,
  })[kind];

/** What the house has added to a seat's win. */
export function bonusesOf(seat: number): Term[] {
  const bonus = TableData.getExtraBonus();
  if (!bonus) return [];
  const kinds = { VIP加成: bonus.nVipBonus, 头像框加成: bonus.nHeadBonus, 角色技能加成: bonus.nRoleBonus };
  return Object.entries(kinds).flatMap(([caption, gold]): Term[] =>
    gold[seat] > 0 ? [[caption, signed(gold[seat])]] : [],
  );
}

export function feeLine(endType: number): string {
  const fee = TableData.getGameZhang().servicePay || FEE_WHEN_UNKNOWN;
  if (fee < 0) return '';
  return isCutShort(endType) ? '本局不扣对局费' : `本场对局费${seatAmount(fee)}`;
}

/** The head of the column that only an audition has. */
export function auditionTitle(): string {
  if (TableData.isAuditionGameRoom()) return '海选赛积分';
  return TableData.isAuditionGameRoomTV() ? `${deployment.onlineMatch.short}积分` : '';
}
