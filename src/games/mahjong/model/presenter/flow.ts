import { ProductSource } from '#framework/config/chargeSource';
import type { MsgHandlers } from '#framework/events/controllerChannel';
import { Hall } from '#framework/hall';
import { hideLayer, openLayer } from '#games/common/model/layers';
import { UserData } from '#session/userData';
import { tell, ui } from '../bus';
import { ALL_SEATS, OWN_LOCAL_SEAT } from '../config/seats';
import { gameController2 } from '../controllers/gameController2';
import type { MoveEvents } from '../controllers/gameEvents';
import { callOut, playSound } from '../sounds/play';
import { SoundConfig } from '../sounds/SoundConfig2';
import { CMF_START_IDX } from '../sounds/voiceLists';
import { TableData2 } from '../table/TableData2';
import { ENUM_GAME_STEP, START_FLAG } from '../tiles/Constants';
import { powerList } from './powerList';
import { setPurchaseSource } from './purchaseSource';
import { hideResults } from './results';

export const stopClock = () => tell(['playerManager', 'baseLayer'], 'clock', OWN_LOCAL_SEAT, 0);
const showBaseScore = () => tell('baseLayer', 'baseScore', TableData2.getBaseSocre());
const showWall = (isResumed: boolean) => tell(['btnLayer', 'dealCard'], 'wallMah', isResumed);

/** A replay jumps. A hidden page gets the hand's start from its animation's layer, which ends at once. */
const isSkipping = (): boolean => UserData.isBackground && TableData2.isFupanMode();

export function clearPicker(): void {
  if (ui.isShow('specfLayer')) tell('specfLayer', 'clear');
}

/** Shows the moves of a hand. */
export const flow: MsgHandlers<MoveEvents> = {
  startGame({ nFlag }) {
    setPurchaseSource(ProductSource.SOURCE_RUNNING);
    tell(['playerManager', 'btnLayer', 'dealCard', 'aniLayer', 'downUpLayer'], 'startGame', nFlag);
    stopClock();
    tell('dealCard', 'testting', false, []);
    clearPicker();
    hideResults();
    tell('matchLayer', 'resetUI');
    if (nFlag === START_FLAG.newHand) {
      // The jump is over before that layer is there: it would open the hand, and throw the dice, in its middle.
      if (isSkipping()) tell('gameCenter', 'startAniEnd');
      else ui.async().ui('startGameAni').show().callFun('updateContent');
      playSound(SoundConfig.AUDIO_EFFECT_TPMJ_START_GAME);
    }
    for (const local of ALL_SEATS) tell('talkBubble', 'initTipsBG', local, local);
    if (!TableData2.isFupanMode()) Hall.lobbyAwardController.onReqXinRenBuzhuInfo();
  },
  endGame() {
    setPurchaseSource(ProductSource.SOURCE_OVER);
    stopClock();
    clearPicker();
    tell(['btnLayer', 'playerManager'], 'endGame');
  },
  relinkEnter(message) {
    const step = TableData2.getGameStep();
    if (step > ENUM_GAME_STEP.GAME_STEP_NONE) hideLayer('matchLayer');
    if (step === ENUM_GAME_STEP.GAME_STEP_PLAY_MAH) {
      tell('dealCard', 'relinkEnter', message);
      showWall(true);
    }
    showBaseScore();
    tell('playerManager', 'showPlayerBanker', TableData2.getBanker(), TableData2.getLaoZhuang());
    tell('btnLayer', 'showjoker');
    gameController2.sendTrustee(0);
  },
  gameStep: () => tell('btnLayer', 'gameStep'),
  trust(local, isOn) {
    tell('btnLayer', 'trust', local, isOn);
    tell('playerManager', 'playerTrust', local, isOn);
  },
  setPower(local, bits) {
    const powers = powerList(bits);
    if (powers.length) tell(['dealCard', 'actionLayer'], 'setPower', local, powers);
    else if (local === OWN_LOCAL_SEAT) tell('actionLayer', 'notSelfPower', local);
  },
  clock: (local, seconds) => tell(['playerManager', 'baseLayer'], 'clock', local, seconds),

  panData: showBaseScore,
  wallMah: () => showWall(false),
  throwChip() {
    // Until it ends, the start animation holds the dice back.
    if (TableData2.getIStartAniEnd()) tell('baseLayer', 'throwChip', TableData2.getChips());
    else if (isSkipping()) {
      // It would end, and throw them, in the middle of the hand.
      hideLayer('startGameAni');
      tell('gameCenter', 'startAniEnd');
    }
  },
  playerMah: message => tell('dealCard', 'playerMah', message),
  playerBack: message => tell('dealCard', 'playerBack', message),
  joker: message => tell('dealCard', 'joker', message),
  outMah: message => tell('dealCard', 'outMah', message),
  takeFirst() {
    tell('aniLayer', 'showJokerAni', true);
    tell('dealCard', 'takeFirst');
    tell('baseLayer', 'hideChip', false);
    playSound(SoundConfig.AUDIO_EFFECT_TPMJ_TAKE_FIRST);
  },

  takeMah(message) {
    showWall(false);
    tell('dealCard', 'takeMah', message);
  },
  playMah: message => tell('dealCard', 'playMah', message),
  playLmts: (seat, tiles) => tell('dealCard', 'playLmts', seat, tiles),
  action(seat, meld, isShown, isThird) {
    if (isShown) {
      tell('actionLayer', 'action', TableData2.seatToLocal(seat), meld.flag, isThird);
      tell('dealCard', 'action', TableData2.seatToLocal(seat), meld);
    }
    callOut(seat, CMF_START_IDX + meld.flag);
  },
  hu: local => tell(['actionLayer', 'dealCard'], 'hu', local),

  specfPower: message => openLayer('specfLayer', () => tell('specfLayer', 'specfPower', message)),
  specfEnd: message => tell('specfLayer', 'specfEnd', message),
};
