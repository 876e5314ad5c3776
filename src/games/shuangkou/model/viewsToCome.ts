// The table's views that are not built yet, by what they are told. Whoever builds one takes its entries out.
// Seats are local ones. A view that exists once for each seat hears the events of all four.

import type { Hearing } from '#framework/uibus/views';
import type { TicketActInfo } from './table/room';

/** What the menu will hear of the ticket activity. */
export type TicketMenu = Hearing<{
  gameStart(): void;
  onWinLost(): void;
  showTicketBtn(shown: boolean): void;
  ticketActInfo(info: TicketActInfo): void;
}>;

declare module '#framework/ui/names' {
  interface UINames {}
}

declare module '#framework/uibus/views' {
  interface Views {
    bigMatchLayer_42038: Hearing<{ gameStart(): void; txtBombNonusShow(shown: boolean): void }>;

    /** Only "checkContinueGame" and "checkEndGame" are heard so far. */
    downUpLayer_42038: Hearing<{
      /** With true it sends "ready" at once. */
      checkContinueGame(atOnce?: boolean): void;
      /** 1 after a move up, -1 after one down. */
      playEnterGameAni(flag: number): void;
      gameStart(): void;
      onWinLost(): void;
      /** -1: too little gold for the room; 1: too much; 2: too much for its level. */
      checkEndGame(kind: number): void;
      updatePlayerData(): void;
      onBtnUpRoom(): void;
    }>;

    resultActivity_42038: Hearing<{ onPlayAward(): void }>;
  }
}
