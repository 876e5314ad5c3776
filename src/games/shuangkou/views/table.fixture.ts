import { fillRooms } from '#gallery/rooms';
import { UserData } from '#session/userData';
import { ENUM_GAME_STEP, ENUM_PLAYER_STATE } from '../model/gameDefine';
import { getCardByValue } from '../model/rules/cardCode';
import { ENUM_GAME_MODE } from '../model/rules/cardRules';
import { gameLogic } from '../model/rules/GameLogic';
import { newLasting } from '../model/table/lasting';
import { PlayerData, userIdOf } from '../model/table/PlayerData';
import { OWN_SEAT, Seating } from '../model/table/Seating';
import { HIDDEN } from '../model/table/seatCards';
import { resetRoom, setHandCards, setResultPlayer, table } from '../model/table/table';
import { countdown } from './between/countdown';

/** Such as "s8 hT dQ js jb": suit and face, or the small and the big joker. */
export const cardsNamed = (text: string): number[] =>
  text
    .split(' ')
    .filter(Boolean)
    .map(([suit, face]) => getCardByValue('A23456789TJQKsb'.indexOf(face) + 1, 'dchs'.indexOf(suit) + 1));

const OWN_HAND = 's8 s8 h8 c8 c8 d8 sQ hQ cQ dQ jb s2 h2 sA dA hK sT cT h7 d5 c3';

/** By seat; the own one is server seat 0, so local and server seats are the same. */
const PLAYERS = [
  { nickname: '采莲人', sex: 1, sr: 256_000, skin: 0, held: 21, plays: ['s3 h3', 's4 h4 c4 d4'] },
  {
    nickname: '断桥残雪',
    sex: 1,
    sr: 125_000,
    skin: 8,
    held: 18,
    plays: ['s6 h6 c6 d6 s6 h6', 'cK', 'sJ hJ'],
  },
  {
    nickname: '荷塘月色',
    sex: 1,
    sr: 98_600,
    skin: 0,
    held: 15,
    plays: ['s7 c7 d7', 'h5 c5 s5 hT dT sA', 'js h2 c2'],
  },
  {
    nickname: '湖心老叶',
    sex: 0,
    sr: 413_200,
    skin: 5,
    held: 14,
    plays: ['d3 d4 c5 c6 h7 h8 d9 hT', 's9 s9 h9 c9 d9'],
  },
];

const HEADS = [2, 4, 6, 5];

/** The seats whose last play still lies on the table. */
export const SEATS_WITH_A_PLAY = [1, 3];

export function emptyTable(): void {
  table.seating = new Seating();
  table.lasting = newLasting();
  resetRoom();
  countdown.isOn = false;
  UserData.propInfo = {};
}

/** Four players in a gold room, before the deal. Gives its undo. */
export function seatPlayers(): () => void {
  emptyTable();
  fillRooms();
  PLAYERS.forEach(({ nickname, sex, sr, skin }, seat) => {
    const who = seat === OWN_SEAT ? UserData : { areaid: 10, numid: 200_100 + seat };
    Object.assign(table.seating.on(seat), { cardBackType: skin, player: new PlayerData() });
    Object.assign(table.seating.on(seat).player, {
      areaid: Number(who.areaid),
      numid: Number(who.numid),
      nickname,
      sex,
      sr: String(sr),
      exp: 1200 + 430 * seat,
      win: 186 - 31 * seat,
      lose: 142 - 17 * seat,
      draw: 12 + seat,
      charm: 88 + 20 * seat,
      sitorder: seat,
      localSeat: seat,
      playState: ENUM_PLAYER_STATE.ZW_PLAYER_STATE_PLAYING,
    });
  });
  for (const player of table.seating.players)
    table.lasting.headMap.set(userIdOf(player), { headid: HEADS[player.sitorder], headUrl: '' });
  setResultPlayer();
  Object.assign(table.room, { gameID: 42038, tableID: 12, enableRememberCard: true });
  table.room.gameConfig = {
    nGameMode: ENUM_GAME_MODE.ZW_GAME_STEP_VQSK,
    nDivided: 7,
    nCanMix: 1,
    nMixFee: 200,
  };
  table.lasting.baseScore = 500;
  table.lasting.gameZhang = { divideCount: 7, servicePay: 300, minStartJF: 0 };
  return emptyTable;
}

/** Makes these cards a seat's last play, without taking them from its hand. */
export function notePlay(seat: number, outCards: number[]): void {
  const { cards } = table.seating.at(seat);
  const outCardType = gameLogic.calculateCardType(outCards);
  cards.outCard = {
    outCards,
    outCardsCount: outCards.length,
    outCardType,
    isReconntce: false,
    turn: 0,
    doubling: 0,
  };
  cards.groupOutCard.push(outCards);
}

/** A table in mid-hand: the player is to beat the five nines on his left. Gives its undo. */
export function fillTable(): () => void {
  const undo = seatPlayers();
  PLAYERS.forEach(({ held, plays }, seat) => {
    setHandCards(seat, seat === OWN_SEAT ? cardsNamed(OWN_HAND) : Array(held).fill(HIDDEN));
    for (const play of plays) notePlay(seat, cardsNamed(play));
  });
  Object.assign(table.room, {
    gameStep: ENUM_GAME_STEP.ZW_GAME_STEP_PLAY_CARD,
    bGameStart: true,
    showTalkBtn: true,
  });
  table.hand.power = { trun: 12, powerSeat: 0, prePowerSeat: 3 };
  table.lasting.gameMut = { winTime: 4, loseTime: 2, gone: 12, double: 0 };
  return undo;
}
