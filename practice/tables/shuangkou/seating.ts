import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import { DressType } from '#lobby/base/props/catalogue/prop';
import type { Message } from '#net/messages/Message';
import type { Player } from '../../gateway/Player';
import type { Sitter, Table } from '../../gateway/rooms/Table';
import type { Company } from '../common/Company';
import { dressProps, headProps, wornBy } from '../common/looks';
import type { RoomRules } from './rules/roomRules';
import { TRUST_LIMIT_MS } from './rules/score';

export const cardBack = (sitter: Sitter, nSeat: number): Message =>
  new GL.msgCardBackProps({ nSeat, nPropID: wornBy(sitter, DressType.cardBack) });

/** Also when he wears nothing, for the client keeps what it has learnt at the last table. */
export const looks = (sitter: Sitter, nSeat: number): Message[] => [
  new GL.msgHeadProps(headProps(sitter, nSeat)),
  new GL.msgPlayerDressProps(dressProps(sitter, nSeat)),
  cardBack(sitter, nSeat),
];

export function configs({ room, isPrivate, code }: Table, rules: RoomRules): Message[] {
  // The named ones have messages of their own.
  const { bDoubleBomb, bLianZhaBuDai, iBase, nServicePay, nMinStartJF, ...config } = rules;
  return [
    new GL.msgGameConfig({ ...config, strBoxRoomCode: isPrivate ? code : '' }),
    new GL.msgPlayerConfig({ vslvl: room.level, bDoubleBomb, nGameID: room.game }),
  ];
}

export const gameZhang = ({ nDivided, nServicePay, nMinStartJF }: RoomRules): Message =>
  new GL.msgGameZhang({ sDivideCount: nDivided, nServicePay, nMinStartJF });

/** The table, its players and its rules. */
export function seating(company: Company, rules: RoomRules, player: Player, freeCuts: number): Message[] {
  const { table, isPlaying, sitters } = company;
  return [
    company.tableData(),
    ...company.sittersFor(player).flatMap(sitter => company.entrance(sitter)),
    ...configs(table, rules),
    new GL.msgBase({ iBase: rules.iBase }),
    // A hand's start shows the fee, and who comes back is told of the start again.
    gameZhang(isPlaying ? { ...rules, nServicePay: 0 } : rules),
    new GL.msgLianZhaBuDai({ bLianZhaBuDai: rules.bLianZhaBuDai }),
    new GL.msgTrustLimit({ trustPunishTime: table.isPrivate ? 0 : TRUST_LIMIT_MS }),
    new GL.msgEnableRememberCard({ bEnable: true }),
    new GL.msgFreeMixCardsCount({ count: freeCuts }),
    ...sitters.flatMap(sitter => looks(sitter, company.seatOf(sitter))),
    ...company.lostLinks(sitters),
  ];
}
