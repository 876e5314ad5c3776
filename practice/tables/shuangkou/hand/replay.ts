import { FWProtocol as FW } from '#games/common/model/frame/FWProtocol';
import { ENUM_GAME_STEP as STEP } from '#games/shuangkou/model/gameDefine';
import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import type { Message } from '#net/messages/Message';
import type { Player } from '../../../gateway/Player';
import { idOf } from '../../common/Company';
import { matchInfo } from '../matchInfo';
import type { Hand } from '../rules/hand';
import { cardBack, configs } from '../seating';
import {
  bombNews,
  doubledFaces,
  gameStart,
  gameStep,
  handCards,
  multiples,
  outCards,
  power,
  winOrder,
} from './news';
import type { Round } from './Round';

/** The steps of a player's replay, up to the result. There are no clocks: each would cost a second of playback. */
export function replaySteps({ company, rules, states }: Round, player: Player): Message[] {
  const seat = company.seatOf(player);
  const sitters = company.sittersFor(player);
  const [first] = states;
  return [
    company.tableData(),
    ...sitters.map(sitter => company.playerData(sitter)),
    ...sitters.flatMap(sitter => [company.state(sitter), new FW.msgPlayerEnter(idOf(sitter))]),
    ...sitters.map(sitter => cardBack(sitter, company.seatOf(sitter))),
    ...matchInfo(company),
    new GL.msgBase({ iBase: rules.iBase }),
    gameStart(),
    gameStep(STEP.ZW_GAME_STEP_TAKE_CARD),
    // The hand is over, so all four lie open.
    ...handCards({ ...first, seat }),
    ...configs(company.table, rules),
    ...doubledFaces(first, 1),
    ...multiples(first, seat),
    gameStep(STEP.ZW_GAME_STEP_PLAY_CARD),
    ...states.slice(1).flatMap((after, at) => moveSteps(states[at], after, seat)),
    gameStep(STEP.ZW_GAME_STEP_WIN_LOST),
  ];
}

function moveSteps(before: Hand, after: Hand, seat: number): Message[] {
  // 抄底 and an escape end a hand without a move.
  const move = after.moves.at(before.moves.length);
  if (!move) return [];
  return [
    power(before),
    ...bombNews({ ...after, seat }, move),
    outCards(after, move),
    ...(after.finished.includes(move.seat) ? [winOrder(after, move.seat)] : []),
  ];
}
