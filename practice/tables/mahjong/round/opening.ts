import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import { ALL_SEATS } from '#games/mahjong/model/config/seats';
import { GLProtocol2 as GL } from '#games/mahjong/model/messages/GLProtocol2';
import { QVLProtocol2 as ML } from '#games/mahjong/model/messages/QVLProtocol2';
import { ENUM_JOKER_TYPE, START_FLAG, ENUM_GAME_STEP as Step } from '#games/mahjong/model/tiles/Constants';
import { deal } from '../rules/drawing';
import { placeOf, TURNED_UP } from '../rules/wall';
import { backs, faces, joker, terms, wall } from './handMessages';
import type { Stage } from './Stage';

// Seconds.
const LONGEST_ANIMATION = 6;
const DICE_LIE = 0.5;
/** A client lays its hand again, sorted, some time after it has said that it is done. */
const SHORTEST_DEAL = 2.5;

/** The first two messages wipe the client's table. */
export function start(stage: Stage): void {
  const { company, hand } = stage;
  stage.announce(new FW.msgStarted(), new ML.msgStartGame({ nFlag: START_FLAG.newHand }));
  stage.enter(Step.GAME_STEP_START_GAME);
  stage.announce(
    ...terms(hand, company.table.room.base, company.fee),
    new GL.msgChengbao_Fchengbao(),
    ...company.sitters.flatMap(sitter => company.record(sitter)),
    wall(hand),
  );
}

export function throwDice(stage: Stage, then: () => void): void {
  const { dealer, dice } = stage.hand;
  stage.enter(Step.GAME_STEP_THROW_CHIP_1);
  stage.announce(new ML.msgThrowChip({ nSeat: dealer, nCount: dice.length, nChips: [...dice] }));
  stage.waits.await({ kind: stage.step, atMost: LONGEST_ANIMATION }, () =>
    stage.timers.pause(DICE_LIE, then),
  );
}

export function dealTiles(stage: Stage, then: () => void): void {
  const hand = (stage.hand = deal(stage.hand));
  stage.enter(Step.GAME_STEP_TAKE_FIRST);
  stage.announce(wall(hand));
  for (const seat of ALL_SEATS) stage.confide(seat, faces(hand, seat), backs(hand, seat));
  if (hand.rule.nJokerType === ENUM_JOKER_TYPE.TYPE_JOKER_SEL)
    stage.announce(new ML.msgOpenWall({ nIndex: placeOf(hand.wall, TURNED_UP), nMah: hand.wild }));
  stage.announce(joker(hand), new ML.msgTakeFirst());
  // One answer comes from the tiles, the other when the wild tile has been shown.
  stage.waits.await({ kind: stage.step, count: 2, atLeast: SHORTEST_DEAL, atMost: LONGEST_ANIMATION }, then);
}
