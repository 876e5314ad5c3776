// The table's views that are not built yet, by what they are told. Whoever builds one takes its entries out.
// Seats are local ones. A view that exists once for each seat hears the events of all four.

import type { Hearing } from '#framework/uibus/views';
import type { GLProtocol } from './messages/GLProtocol';
import type { PlayerData } from './table/PlayerData';
import type { TicketActInfo } from './table/room';

declare module '#framework/ui/names' {
  interface UINames {
    aniLayer: true;
    boxRoomInfo: true;
    boxRoomResult: true;
    downUpLayer: true;
    effectLayer: true;
    extraInfoLayer: true;
    matchLayer: true;
    menuLayer: true;
    playerLayer: true;
    resultLayer: true;
    resultLayerNew: true;
    specfLayer: true;
    tableLayer: true;
    trustLayer: true;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    aniLayer_42038: Hearing<{
      playPayAni(shown: boolean): void;
      playMixCardsAni(then: () => void): void;
      playOpenCardSeat(): void;
      playPropAni(from: number, to: number, prop: { propId: number; charm: number }): void;
    }>;

    bigMatchLayer_42038: Hearing<{ gameStart(): void }>;

    boxRoomInfo_42038: Hearing<{
      /** The rounds can have come before the panel, so it reads them from the model here too. */
      gameConfig(): void;
      updateRoundInfo(): void;
      setVoteInfo(isOpen: boolean): void;
    }>;

    boxRoomResult_42038: Hearing<{ showResult(): void }>;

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
    }>;

    effectLayer_42038: Hearing<{ resetUI(): void }>;

    matchLayer_42038: Hearing<{ resetUI(): void }> & { onShow(): void };

    menuLayer_42038: Hearing<{
      resetUI(): void;
      playerReady(seat: number, player: PlayerData, ready: boolean): void;
      gameStart(): void;
      onWinLost(): void;
      boxInit(): void;
      setDisMissState(shown: boolean): void;
      showChangeBtn(shown: boolean): void;
      showTicketBtn(shown: boolean): void;
      ticketActInfo(info: TicketActInfo): void;
    }>;

    playerInfo_42038: Hearing<{
      resetUI(): void;
      playerEnter(seat: number, player: PlayerData): void;
      playerLeave(seat: number): void;
      initSelfHead(seat: number): void;
      updatePlayerHeadEx(seat: number, sex?: number, headid?: number, headUrl?: string): void;
      updateSR(seat: number): void;
      showVip(seat: number, shown: boolean): void;
      initTipsBG(seat: number): void;
      boxRoomHost(host: GLProtocol.msgBoxRoomHost): void;
      setPayProp(seat: number, held: { nNoPayProp: number; nDoublePayProp: number }): void;
      gameMatchInfo(seat: number, score?: number): void;
      gameStart(): void;
      /** Seat -1 stops all clocks. */
      clock(seat: number, clock?: GLProtocol.msgClock): void;
      trust(seat: number, on: boolean): void;
      updateGone(seat: number, contribution: number): void;
      showBombBonus(seat: number, gold: number): void;
      qiaoPiHua(seat: number, id: number, text: string): void;
      onWinLost(): void;
    }>;

    playerLayer_42038: Hearing<{
      resetUI(): void;
      boxInit(): void;
      swapSeat(swapped: boolean, animated: boolean): void;
    }>;

    playerPanel_42038: Hearing<{
      resetUI(): void;
      playerEnter(seat: number, player: PlayerData): void;
      playerLeave(seat: number): void;
      playerReady(seat: number, player: PlayerData, ready: boolean): void;
      gameStart(): void;
      setHandCardNum(seat: number): void;
      pass(seat: number, shown?: boolean): void;
      /** The first place is 0. */
      winOrder(seat: number, order: number): void;
      onWinLost(): void;
    }>;

    playerScorePanel_42038: Hearing<{
      resetUI(): void;
      showResultSpr(seat: number, shown: boolean): void;
    }>;

    rememberLayer_42038: Hearing<{
      enableRemember(): void;
      updateMember(): void;
      updateOutRecord(seat: number, plays: number[][]): void;
    }>;

    resultActivity_42038: Hearing<{ onPlayAward(): void }>;

    resultLayer_42038: Hearing<{ showDefualtEnd(): void }>;

    resultLayerNew_42038: Hearing<{
      gameStart(): void;
      showResult(): void;
      showResultSpr(seat: number, shown: boolean): void;
      showBtnPropDouble(shown: boolean): void;
      gameMatchInfo(seat: number): void;
      clock(seat: number): void;
      messageErr(text: string): void;
    }>;

    reusultContinueBtn_42038: Hearing<{ activeCounting(): void }>;

    tableLayer_42038: Hearing<{
      setRoomTitle(title?: string): void;
      setGameMode(): void;
      baseScore(base: number): void;
      showBaseScore(shown: boolean): void;
      gameZhang(): void;
      gameMut(): void;
      gameStart(): void;
    }>;

    trustLayer_42038: { playBotAni(): void };
  }
}
