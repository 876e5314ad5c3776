// What the model sends to views that are still to be built. Whoever builds one takes its entries out of here.

import type { Hearing } from '#framework/uibus/views';
import type { GLProtocol2 as GL } from './messages/GLProtocol2';
import type { QVLProtocol2 as ML } from './messages/QVLProtocol2';
import type { Separation } from './rules/waits';
import type { Dice } from './table/hand';
import type { PlayerData2 } from './table/PlayerData2';

declare module '#framework/ui/names' {
  interface UINames {
    aniLayer: true;
    baseLayer: true;
    btnLayer: true;
    downUpLayer: true;
    helpLayer: true;
    matchLayer: true;
    playerLayer: true;
    resultLayer: true;
    specfLayer: true;
    startGameAni: true;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    btnLayer_42092: Hearing<{
      playerEnter(local: number, player: PlayerData2): void;
      playerLeave(local: number, player: PlayerData2): void;
      playerStart(local: number, isReady: boolean): void;
      showBtn(canStart: boolean): void;
      roomRuleEx(): void;
      startGame(flag: number): void;
      gameStep(): void;
      endGame(): void;
      trust(local: number, isOn: boolean): void;
      wallMah(isResumed: boolean): void;
      showjoker(): void;
      testting(isReady: boolean, wins: Separation[]): void;
      showBoxGameInfo(isShown: boolean): void;
      showBoxGameCount(isShown: boolean): void;
      updateBoxGameCount(finished: number, total: number): void;
      showBtnPropDouble(isShown: boolean): void;
      fpInit(): void;
    }>;
    baseLayer_42092: Hearing<{
      playerEnter(local: number, player: PlayerData2): void;
      gameRule(rule: GL.msgRoomRuleExx): void;
      baseScore(score: number): void;
      clock(local: number, seconds: number): void;
      throwChip(dice: Dice): void;
      hideChip(isShown: boolean): void;
    }>;
    /** The view of the UI "playerLayer". */
    playerManager_42092: Hearing<{
      playerEnter(local: number, player: PlayerData2): void;
      playerData(local: number, player: PlayerData2): void;
      playerLeave(local: number, player: PlayerData2): void;
      playerStart(local: number, isReady: boolean): void;
      playerTrust(local: number, isOn: boolean): void;
      startGame(flag: number): void;
      endGame(): void;
      clock(local: number, seconds: number): void;
      showPlayerBanker(seat: number, laoZhuang: number): void;
      updateIcon(): void;
      initSelfHead(local: number): void;
      avaterUrl(local: number, url: string): void;
      setEmoji(local: number, type: number): void;
      showVip(local: number, isShown: boolean): void;
      setPayProp(local: number, owned: { nNoPayProp: number; nDoublePayProp: number }): void;
    }>;
    aniLayer_42092: Hearing<{
      clear(): void;
      startGame(flag: number): void;
      showJokerAni(isShown: boolean): void;
      showWinAni(result: GL.msgResult): void;
      showPropAni(fromLocal: number, toLocal: number, prop: { propId: number; charm: number }): void;
      eventHide(): void;
      eventShow(): void;
    }>;
    startGameAni_42092: { updateContent(): void };
    matchLayer_42092: Hearing<{ resetUI(): void }> & { onShow(): void };
    specfLayer_42092: Hearing<{
      clear(): void;
      specfPower(message: ML.msgSpecfPower): void;
      specfEnd(message: ML.msgSpecfEnd): void;
    }>;
    resultLayer_42092: Hearing<{
      setActive(isShown: boolean): void;
      onUpdateResult(result: GL.msgResult): void;
      updateExtraBonus(): void;
      showBtnPropDouble(isShown: boolean): void;
    }>;
    wlRecord_42092: Hearing<{ updateRecord(games: GL.msgGameTimeInfo): void }>;
    downUpLayer_42092: Hearing<{
      startGame(flag: number): void;
      onWinLost(): void;
      updatePlayerData(): void;
      playEnterGameAni(direction: number): void;
    }>;
    resultActivity_42092: Hearing<{ onPlayAward(): void }>;
  }
}
