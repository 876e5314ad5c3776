import { Component, component, fields, Node, Skeleton } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { type Throw, throwProp } from '#games/common/views/throw/throwProp';
import { protocolManager } from '#net/messages/ProtocolManager';
import { UserData } from '#session/userData';
import { tell } from '../../model/bus';
import { gameController2 } from '../../model/controllers/gameController2';
import type { GLProtocol2 as GL } from '../../model/messages/GLProtocol2';
import { showStartTip } from '../../model/presenter/showStartTip';
import { NO_TILE } from '../../model/table/hand';
import { TableData2 } from '../../model/table/TableData2';
import { ENUM_JOKER_TYPE } from '../../model/tiles/Constants';
import type { Tile } from '../../model/tiles/tiles';
import { ruleTip } from '../privateRoom/ruleWords';
import { headSpots } from '../seats/headSpots';
import { LAYOUT } from '../tiles/layout';
import { viewOfLocal } from '../tiles/seatViews';
import type { Place } from '../tiles/spots';
import { DiscardFlights } from './DiscardFlights';
import { HandEnd } from './HandEnd';
import { jokerPuppet } from './puppets';
import { Underway } from './Underway';

function showRoomRuleTip(): void {
  if (TableData2.getIsBoxMode() && TableData2.boxRoomGameCount() > 0) return;
  const tip = ruleTip(TableData2.getRoomRlueEx());
  if (tip) showStartTip(tip);
}

/** The server holds the first turn back until it hears this. */
function jokerShown(): void {
  tell('btnLayer', 'showjoker');
  gameController2.sendWaitEnd();
}

/** The effects that pass over the table. */
@activeUIEmit
@component('AniLayer_42092')
export class AniLayer extends fields(Component, {
  handEnd: HandEnd,
  jokerFlip: Skeleton,
  threeExposures: Skeleton,
  flyingTiles: Node,
  flyingProps: Node,
}) {
  private underway!: Underway;
  private discards!: DiscardFlights;

  override hears() {
    return {
      clear: (): void => this.clear(),
      startGame: (_flag: number): void => this.clear(),
      showRoomRuleTip,
      showJokerAni: (isShown: boolean): void => this.showJokerAni(isShown),
      showOutMah: (local: number, tile: Tile, inRiver: Node, from?: Place): void =>
        this.discards.fly(viewOfLocal(local), tile, inRiver, from),
      stopOutMah: (): void => this.discards.endClaimed(),
      showStAni: (local: number, _flag: boolean): void => {
        this.threeExposures.node.setPosition(...LAYOUT.calls[viewOfLocal(local)]);
        this.underway.play(this.threeExposures);
      },
      showPropAni: (from: number, to: number, prop: Throw): void => this.showPropAni(from, to, prop),
      showWinSpeAni: (local: number): void => this.handEnd.strike(viewOfLocal(local)),
      showWinAni: (result: GL.msgResult): void => {
        // It comes a moment after its message, when the next hand may have begun.
        if (TableData2.getResultData()) this.handEnd.showWinAni(result);
      },
      stopShowDelay2TotalResult: (): void => this.handEnd.cancelTimers(),
      eventHide: (): void => this.skipAll(),
      eventShow: (): void => this.skipAll(),
    };
  }

  override onLoad(): void {
    this.underway = new Underway();
    this.discards = new DiscardFlights(this.flyingTiles);
  }

  private clear(): void {
    this.underway.drop();
    this.handEnd.drop();
    this.discards.land();
  }

  private skipAll(): void {
    this.underway.finish();
    this.discards.land();
    this.handEnd.skip();
    this.flyingProps.destroyAllChildren();
  }

  private showJokerAni(isShown: boolean): void {
    const joker = TableData2.getJokerMah();
    const isTurnedUp = joker !== NO_TILE && TableData2.getJokerType() !== ENUM_JOKER_TYPE.TYPE_JOKER_BAI;
    if (!isShown || !isTurnedUp) return jokerShown();
    this.jokerFlip.puppet = jokerPuppet(joker);
    this.underway.play(this.jokerFlip, jokerShown);
  }

  private showPropAni(fromLocal: number, toLocal: number, prop: Throw): void {
    if (protocolManager.desktopShell || UserData.isBackground || !TableData2.getPropById(prop.propId)) return;
    const [from, to] = [fromLocal, toLocal].map(local => headSpots.at(local));
    if (from && to)
      throwProp(this.flyingProps, prop, from, to, charm =>
        tell('playerManager', 'showTxtCharm', toLocal, true, charm),
      );
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    aniLayer_42092: AniLayer;
  }
}
