// What is sent to views that are still to be built. Whoever builds one takes its entries out of here.

import type { Hearing } from '#framework/uibus/views';

/** What "downUpLayer" is told for its advice on a higher or lower room. */
export interface RoomAdviceToCome {
  startGame(flag: number): void;
  onWinLost(): void;
  checkEndGame(direction: number): void;
  updatePlayerData(): void;
  playEnterGameAni(direction: number): void;
}

declare module '#framework/uibus/views' {
  interface Views {
    resultActivity_42092: Hearing<{ onPlayAward(): void }>;
  }
}
