import { Component, component, fields, stopTweens, tween } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Timers } from '#games/common/model/Timers';
import { tell } from '../../model/bus';
import { gameController } from '../../model/controllers/gameController';
import type { GLProtocol } from '../../model/messages/GLProtocol';
import { playEffect, SoundConfig } from '../../model/SoundConfig';
import { OWN_SEAT, SEATS } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';
import { PlayerInfo } from './head/PlayerInfo';

const SWAP_SECONDS = 0.5;
const ACKNOWLEDGE_AFTER = 2;

/** The four seats, and what concerns more than one of them. */
@activeUIEmit
@component('PlayerLayer_42038')
export class PlayerLayer extends fields(Component, { playrInfos: [PlayerInfo] }) {
  /** The other players wait for the acknowledgement, so it also goes out while the page is hidden. */
  private readonly timers = new Timers();
  /** The seats whose figures are under way. */
  private travellers: number[] = [];

  override hears() {
    return {
      swapSeat: (swapped: boolean, _animated?: boolean): void => this.swapSeat(swapped),
      boxInit: (): void => this.offerSeats(),
      /** The hand has overtaken the swap. Whoever arrived after this would wipe the clock's marks off his seat. */
      clock: (_seat: number, _clock?: GLProtocol.msgClock): void => this.land(),
    };
  }

  override onDestroy(): void {
    this.timers.cancel();
  }

  private swapSeat(swapped: boolean): void {
    const acknowledge = () => gameController.sendWaitSwapSeat();
    this.timers.cancel();
    this.land();
    if (!swapped) {
      showPartners();
      acknowledge();
      return;
    }
    TableData.swapSeatInfo.forEach((before, seat) => {
      if (before !== seat) this.travel(before, seat);
    });
    this.timers.after(SWAP_SECONDS, () => {
      this.land();
      showPartners();
    });
    this.timers.after(ACKNOWLEDGE_AFTER, acknowledge);
  }

  /** A seat's figure glides to its player's new place. */
  private travel(from: number, to: number): void {
    const { figure } = this.playrInfos[from];
    const [start, end] = [from, to].map(seat => this.playrInfos[seat].home);
    this.travellers.push(from);
    tween(figure)
      .to(SWAP_SECONDS, { x: end.x - start.x, y: end.y - start.y }, 'quadInOut')
      .start();
  }

  /** The figures return unseen, since each now shows who has come to its seat. */
  private land(): void {
    for (const seat of this.travellers.splice(0)) {
      const { figure, speech } = this.playrInfos[seat];
      stopTweens(figure);
      figure.setPosition(0, 0);
      // Or else somebody else would seem to say it.
      speech.hush();
      tell('playerInfo', 'playerEnter', seat);
      if (TableData.isFupanMode()) tell('dealCardLayer', 'sortHandCards', seat);
    }
  }

  private offerSeats(): void {
    for (const seat of SEATS) {
      if (seat === OWN_SEAT) continue;
      this.playrInfos[seat].node.active = true;
      tell(['playerInfo', 'playerPanel'], 'boxRoomInit', seat);
    }
  }
}

function showPartners(): void {
  playEffect(SoundConfig.partner);
  for (const seat of SEATS) {
    tell('playerInfo', 'playTeamAni', seat, true);
    if (!TableData.isFupanMode()) tell('playerInfo', 'showVip', seat, true);
    tell(['playerInfo', 'playerPanel'], 'updatePlayerInfo', seat);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    playerLayer_42038: PlayerLayer;
  }
}
