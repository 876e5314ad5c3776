import type { MsgHandlers } from '#framework/events/controllerChannel';
import { StringUtils } from '#framework/format/stringUtils';
import { Hall } from '#framework/hall';
import { formatLuaAwardData } from '#framework/util/awardText';
import { showNotice } from '#games/common/model/boxes';
import { UserData } from '#session/userData';
import { tell } from '../bus';
import type { GameEvents } from '../controllers/gameEvents';
import { tableController } from '../controllers/tableController';
import { userIdOf } from '../table/PlayerData';
import { OWN_SEAT } from '../table/Seating';
import { TableData } from '../table/TableData';
import { table } from '../table/table';
import { talkConfig } from '../talk/talkConfig';
import { timers } from './timers';

const { seatToLocal } = TableData;

/** What players can throw at each other, in the order in which it is offered. */
const THROWN_PROPS = [120271, 120270, 120269, 120268, 120267, 120266, 120265];

export function listThrownProps(): void {
  const known = THROWN_PROPS.flatMap(id => Hall.PropConfig.getPropInfo(id) ?? []);
  table.lasting.props = known.map(prop => ({ ...prop, count: 0 }));
  countThrownProps();
  tableController.reqPropInfo();
}

/** Whenever the lobby hears of his bag: what he gets at the table is his to throw, too. */
export function countThrownProps(): void {
  for (const prop of table.lasting.props) prop.count = UserData.getPropInfo(prop.id)?.count ?? 0;
}

/** The double card is offered while the player has one and no hand runs. */
function refreshDoubleCard(mayOffer = (): boolean => true): void {
  tableController.reqPropInfo(owned => {
    UserData.setLobbyPropData(owned);
    if (mayOffer()) tell(['resultLayerNew', 'buttonLayer'], 'showBtnPropDouble', true);
  });
}

/** The player has used a prop of his bag; the reply's `askid` names it. */
export function onPropUsed({ askid = 0 }: { askid?: number }): void {
  const prop = Hall.PropConfig.lobbyNormalProp[askid];
  if (prop?.jump?.includes('UseProp_') && prop.useInfo)
    showNotice(prop.useInfo.replace('%d', StringUtils.dealBigNum(Hall.HallData.getDoublePropMax())));
  refreshDoubleCard(TableData.isBetweenHands);
}

function showHeadProps(serverSeat: number, worn: number[]): void {
  const seat = seatToLocal(serverSeat);
  const player = TableData.getPlayerByLocalSeat(seat);
  if (player.isVaildPlayer()) table.lasting.headVip.set(userIdOf(player), worn);
  if (worn.length) timers.after(0.4, () => tell('playerInfo', 'showVip', seat, true));
  else tell('playerInfo', 'showVip', seat, false);
}

/** What the players wear, use, throw and say. */
export const propEvents: MsgHandlers<GameEvents> = {
  headProps({ nSeat, nPropID, nPropCount }) {
    const worn = nPropID.filter((_, i) => nPropCount[i] > 0);
    timers.after(0.1, () => showHeadProps(nSeat, worn));
  },

  dressProps: seat => tell('playerInfo', 'initTipsBG', seat),
  setPayProp: held => tell('playerInfo', 'setPayProp', OWN_SEAT, held),

  usePayProp() {
    refreshDoubleCard();
    tell('playerInfo', 'setPayProp', OWN_SEAT, { nNoPayProp: 0, nDoublePayProp: 0 });
  },

  logicPlayerUseProp({ nSeat, nTargetSeat, nPropID }) {
    const prop = TableData.getPropById(nPropID);
    if (!prop) return;
    tell('aniLayer', 'playPropAni', seatToLocal(nSeat), seatToLocal(nTargetSeat), {
      propId: nPropID,
      charm: prop.score ?? 0,
    });
  },

  playerUserProps({ seat, info }) {
    const parameters = info.replace('client_param=[[', '').replace(']];', '');
    const { propsid, propId, toSeat, addcharm } = formatLuaAwardData(parameters);
    if (typeof propId !== 'number' || propsid !== propId || typeof toSeat !== 'number') return;
    tell('aniLayer', 'playPropAni', seatToLocal(seat), seatToLocal(toSeat), {
      propId,
      charm: Number(addcharm) || 0,
    });
    tableController.reqPropInfo();
  },

  qiaoPiHua(seat, index) {
    const id = talkConfig.PC2MobileIndex(index);
    if (id === undefined) return;
    tell('playerInfo', 'qiaoPiHua', seat, id, talkConfig.getMsgText(id, TableData.isClassic()));
  },
};
