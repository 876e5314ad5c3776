import { sample } from '#gallery/sample';
import { tell } from '../../model/bus';
import { ENUM_PLAYER_STATE } from '../../model/gameDefine';
import { GLProtocol } from '../../model/messages/GLProtocol';
import { userIdOf } from '../../model/table/PlayerData';
import { SEATS } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';
import { setHandCards, table } from '../../model/table/table';
import { fillTable, seatPlayers } from '../table.fixture';
import { enterAll, openSurroundings } from './seats.fixture';

const clock = (nSeat: number, nTime: number): void =>
  tell('playerInfo', 'clock', nSeat, new GLProtocol.msgClock({ nSeat, nTime, nTimeTotal: 15 }));

export default sample('42038/playerLayer', {
  before: fillTable,
  async show() {
    await openSurroundings();
    table.room.offline.add(userIdOf(TableData.getPlayerByLocalSeat(3)));
    enterAll();
    tell('playerInfo', 'trust', 1, true);
    tell('playerInfo', 'updateGone', 0, 6);
    tell('playerInfo', 'setPayProp', 0, { nNoPayProp: 1, nDoublePayProp: 1 });
    tell('playerPanel', 'pass', 1);
    tell('playerPanel', 'pass', 2);
    clock(0, 2);
  },
});

export const goingOut = sample('42038/playerLayer', {
  before: fillTable,
  async show({ tap }) {
    setHandCards(1, [0, 0, 0]);
    setHandCards(3, []);
    await openSurroundings();
    enterAll();
    for (const seat of SEATS) tell('rememberLayer', 'updateOutRecord', seat, TableData.getGroupOutCard(seat));
    tell('playerPanel', 'winOrder', 0, 0);
    tell('playerPanel', 'winOrder', 3, 1);
    tell('playerPanel', 'showTeamCardSpr', 2, true);
    tell('playerInfo', 'showBombBonus', 1, -1500);
    tell('playerInfo', 'showBombBonus', 2, 4500);
    tell('playerInfo', 'showBombAni', 3, true);
    clock(1, 10);
    await tap('memberBtn');
  },
  intended: [/overlaps/],
});

export const privateRoom = sample('42038/playerLayer', {
  before: seatPlayers,
  async show() {
    const host = TableData.getPlayerByLocalSeat(3);
    Object.assign(table.room, { enableRememberCard: false, gameConfig: { nBoxMode: 1, nGameMode: 0 } });
    table.room.boxRoomHost = new GLProtocol.msgBoxRoomHost({ nAreadID: host.areaid, nNumid: host.numid });
    for (const seat of [1, 2]) table.seating.remove(TableData.getPlayerByLocalSeat(seat));
    for (const player of table.seating.players) player.playState = ENUM_PLAYER_STATE.ZW_PLAYER_STATE_READY;
    await openSurroundings();
    tell('playerLayer', 'boxInit');
    tell('menuLayer', 'setDisMissState', true);
    tell('rememberLayer', 'updateMember');
    enterAll();
  },
});

export const swap = sample('42038/playerLayer', {
  before: seatPlayers,
  show() {
    enterAll();
    table.hand.swapSeatInfo = table.seating.exchange(1, 2);
    tell('playerLayer', 'swapSeat', true);
  },
  wait: 750,
});
