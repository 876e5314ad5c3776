import { ProductSource } from '#framework/config/chargeSource';
import type { MsgHandlers } from '#framework/events/controllerChannel';
import { Hall } from '#framework/hall';
import { hideLayer, openLayer } from '#games/common/model/layers';
import { tell } from '../bus';
import { isBoxMode } from '../controllers/currentRoom';
import { gameController } from '../controllers/gameController';
import type { GameEvents } from '../controllers/gameEvents';
import { keepsHand } from '../controllers/hearDeal';
import { OWN_SEAT, SEATS } from '../table/Seating';
import { TableData } from '../table/TableData';
import { setResultPlayer, table } from '../table/table';
import { resetUI } from './resetUI';
import { setPurchaseSource } from './room';
import { timers } from './timers';

const NO_CUT = -1;

/** Only one cut is shown: the player's own, or else any. `roll` lies between 0 and 1. */
export function shownCut(cutters: readonly number[], own: number, roll: number): number {
  return cutters.includes(own) ? own : (cutters[Math.floor(roll * cutters.length)] ?? NO_CUT);
}

/** During the deal the pile does this, when it has finished. */
export function acknowledgeOpenCard(): void {
  timers.after(0.5, () => {
    if (!TableData.isDealing()) gameController.sendWaitOpenCard();
  });
}

function showHand(seat: number): void {
  tell('dealCardLayer', 'handCard', seat);
  tell('rememberLayer', 'updateMember');
}

function dressBubbles(): void {
  for (const seat of SEATS) tell('playerInfo', 'initTipsBG', seat);
}

/** From a hand's start to its first turn. */
export const dealEvents: MsgHandlers<GameEvents> = {
  gameStart(started) {
    setPurchaseSource(ProductSource.SOURCE_RUNNING);
    if (!keepsHand()) {
      resetUI();
      tell(
        [
          'playerInfo',
          'playerPanel',
          'dealCardLayer',
          'tableLayer',
          'downUpLayer',
          'resultLayerNew',
          'menuLayer',
          'bigMatchLayer',
        ],
        'gameStart',
      );
    }
    openLayer('buttonLayer', () => tell('buttonLayer', 'gameStart', started));
    if (!isBoxMode()) tell('aniLayer', 'playPayAni', true);
    table.lasting.usePayProp = [];
    tell('matchLayer', 'resetUI');
    setResultPlayer();
    dressBubbles();
    if (!TableData.isFupanMode()) Hall.lobbyAwardController.onReqXinRenBuzhuInfo();
  },

  mixCardsInfo({ seat }) {
    table.hand.mixCardsSeat = shownCut(seat, TableData.getSelfSeat(), Math.random());
  },

  specfAllCard: () => openLayer('specfLayer'),

  playerCardsEx() {
    hideLayer('specfLayer');
    const { deal } = table.hand;
    const shuffle = () => {
      if (deal.isRunning) tell('dealCardLayer', 'playShuffleAni', () => deal.end());
    };
    if (TableData.getMixCardsSeat() === NO_CUT) shuffle();
    else tell('aniLayer', 'playMixCardsAni', shuffle);
  },

  dealt() {
    tell('cardPile', 'stopShuffleAni');
    showHand(OWN_SEAT);
  },

  handCard(seat) {
    if (TableData.isKnown(seat)) showHand(seat);
    if (seat !== OWN_SEAT) tell('playerPanel', 'setHandCardNum', seat);
  },

  openCard: acknowledgeOpenCard,

  openCardSeat(holders) {
    tell('cardPile', 'openCardSeat', holders);
    tell('aniLayer', 'playOpenCardSeat');
  },

  swapSeat(swapped, animated) {
    tell('playerLayer', 'swapSeat', swapped, animated);
    dressBubbles();
  },

  doubleBombCards(isReconnect) {
    if (TableData.getIsDoubleBomb()) tell('dealCardLayer', 'doubleBombCards', isReconnect);
  },
};
