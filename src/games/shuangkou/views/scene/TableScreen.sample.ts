import type { Node } from '#engine';
import { Hall } from '#framework/hall';
import { type Sample, sample } from '#gallery/sample';
import { UserData } from '#session/userData';
import { tell } from '../../model/bus';
import { ENUM_GAME_STEP, ENUM_PLAYER_STATE } from '../../model/gameDefine';
import { GLProtocol as GL } from '../../model/messages/GLProtocol';
import { OWN_SEAT, PARTNER_SEAT, SEATS } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';
import { setHandCards, table } from '../../model/table/table';
import { CardView } from '../cards/CardView';
import { cardsNamed, emptyTable, fillTable, notePlay, seatPlayers } from '../table.fixture';
import { showMidHand, showPlayers, showStart, slide } from './shownTable.fixture';

const FULL_HAND = 's8 h3 jb cQ s5 dK h8 s2 c4 sQ d9 hT c8 js sA h6 d8 c7 hQ sJ d5 cT h2 dQ s7 hA c3';

const scene = (show: Sample['show'], more: Partial<Sample> = {}) =>
  sample('42038/42038', { before: () => emptyTable, show, ...more });

const holdFullHand = (seat: number): void => setHandCards(seat, cardsNamed(FULL_HAND));

export default scene(async stage => {
  await showMidHand(stage);
  tell('dealCardLayer', 'changeSortHandCards');
  slide(stage.view(CardView), 19, 20);
  await stage.tap('理牌');
  await stage.tap('提示');
});

export const dealing = scene(
  async stage => {
    await showPlayers(stage, seatPlayers);
    showStart();
    holdFullHand(OWN_SEAT);
    table.hand.deal.begin(() => {});
    tell('dealCardLayer', 'playShuffleAni', () => {});
  },
  { wait: 1200 },
);

export const shownCard = scene(
  async stage => {
    await showPlayers(stage, seatPlayers);
    showStart();
    holdFullHand(OWN_SEAT);
    tell('dealCardLayer', 'handCard', OWN_SEAT);
    table.hand.openCardData = new GL.msgOpenCard({ ucCardID: cardsNamed('h6')[0] });
    tell('cardPile', 'openCardSeat', new GL.msgOpenCardSeat({ sFirstSeat: 0, sSecondSeat: 1 }));
  },
  { wait: 900 },
);

export const doubledBombs = scene(
  async stage => {
    await showMidHand(stage, () => {
      Object.assign(table.hand, { doubleBombCards: [8, 13], bChaoDi: true });
      table.seating.at(OWN_SEAT).cardBackType = 4;
    });
    tell('dealCardLayer', 'doubleBombCards', false);
  },
  { wait: 1500 },
);

export const nothingBeatsIt = scene(
  stage => showMidHand(stage, () => setHandCards(OWN_SEAT, cardsNamed('s2 hK cK d9 h7 s4'))),
  { wait: 600 },
);

export const openHands = scene(
  async stage => {
    await showMidHand(stage, () => {
      SEATS.forEach(holdFullHand);
      table.lasting.isFupan = true;
      for (const { cards } of table.seating.seats) cards.groupOutCard = [];
      table.hand.power = { trun: 3, powerSeat: PARTNER_SEAT, prePowerSeat: 1 };
      notePlay(1, cardsNamed('sA hK cQ sJ dT h9 c8 s7 d6 h5'));
      notePlay(3, cardsNamed('sQ hJ cT s9 d8 h7 c6 s5 d4 h3'));
    });
    (stage.node.find('btnLayer') as Node).active = false;
    for (const seat of [OWN_SEAT, PARTNER_SEAT])
      stage.view(CardView).outCards(seat, cardsNamed('sK hQ cJ sT d9 h8 c7 s6 d5 h4'));
  },
  { wait: 600 },
);

export const partnersHand = scene(stage =>
  showMidHand(stage, () => {
    setHandCards(OWN_SEAT, []);
    setHandCards(PARTNER_SEAT, cardsNamed('sA hA sK hK cK sJ dJ cT c9 h7 d5 s4'));
    Object.assign(table.hand, { bShowTeamCard: true, power: { trun: 30, powerSeat: 2, prePowerSeat: 1 } });
  }),
);

export const betweenHands = scene(async stage => {
  await showPlayers(stage, fillTable);
  Object.assign(table.room, {
    gameStep: ENUM_GAME_STEP.ZW_GAME_STEP_WIN_LOST,
    showQiePaiBtn: true,
    isResultFilled: true,
    showTalkBtn: false,
  });
  TableData.getSelf().playState = ENUM_PLAYER_STATE.ZW_PLAYER_STATE_WAIT;
  UserData.propInfo[Hall.PropConfig.propCardWin] = { count: 2 };
  tell('buttonLayer', 'gameEnd');
  tell('buttonLayer', 'showContinueBtn', true);
});

export const hosting = scene(async stage => {
  await showPlayers(stage, seatPlayers);
  const { numid, areaid } = TableData.getSelf();
  table.room.gameConfig.nBoxMode = 1;
  tell('buttonLayer', 'showStartBtn', true);
  table.room.boxRoomHost = new GL.msgBoxRoomHost({ nNumid: numid, nAreadID: areaid });
  tell('buttonLayer', 'boxRoomHost');
});

export const withoutPicture = sample([
  '42038/gameCenter',

  '42038/cardPile',
  '42038/buttonLayer',
]);
