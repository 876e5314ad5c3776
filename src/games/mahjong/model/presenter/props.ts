import type { MsgHandlers } from '#framework/events/controllerChannel';
import { StringUtils } from '#framework/format/stringUtils';
import { Hall } from '#framework/hall';
import { formatLuaAwardData } from '#framework/util/awardText';
import { showNotice, showToast } from '#games/common/model/boxes';
import type { Timers } from '#games/common/model/Timers';
import { UserData } from '#session/userData';
import { tell } from '../bus';
import { isSeat, OWN_LOCAL_SEAT } from '../config/seats';
import type { PropEvents } from '../controllers/gameEvents';
import { tableController2 } from '../controllers/tableController2';
import { USE_PROP_FLAG, USE_PROP_NEW_FLAG } from '../messages/GLProtocol2';
import { TableData2 } from '../table/TableData2';
import { table } from '../table/table';

const { seatToLocal } = TableData2;

const THROWN_PROPS = [120271, 120270, 120269, 120268, 120267, 120266, 120265];
/** Seconds; by then the head is there. */
const HEAD_FRAME_AFTER = 0.5;

const TOO_OFTEN = '您超出使用次数上限！';
const TOO_POOR = '您的金币不足！';
const FAILED = '道具使用失败！';

/** By the flag of the answer. */
const refusals: Partial<Record<number, string>> = {
  [USE_PROP_NEW_FLAG.RESP_USE_PROP_OUT_OF_LIMIT]: TOO_OFTEN,
  [USE_PROP_NEW_FLAG.RESP_USE_PROP_OUT_OF_SR]: TOO_POOR,
  [USE_PROP_NEW_FLAG.RESP_USE_PROP_INVALID_PROP_ID]: '无效的道具，请联系客服',
  [USE_PROP_NEW_FLAG.RESP_USE_PROP_FAILED_TO_COST]: FAILED,
};
const smallPropRefusals: Partial<Record<number, string>> = {
  [USE_PROP_FLAG.USE_PROP_OUT_OF_COUNT]: TOO_OFTEN,
  [USE_PROP_FLAG.USE_PROP_OUT_OF_SR]: TOO_POOR,
  [USE_PROP_FLAG.USE_PROP_NOT_IN_GAME]: FAILED,
};

function explain(refusal?: string): void {
  if (refusal) showToast(refusal);
}

/** Whenever the lobby hears of his bag: what he gets at the table is his to throw, too. */
export function updatePropData(): void {
  table.looks.props = THROWN_PROPS.flatMap(id => {
    const prop = Hall.PropConfig.getPropInfo(id);
    return prop ? { ...prop, count: UserData.getPropInfo(id)?.count ?? 0 } : [];
  });
}

/** Lists what can be thrown at this table, and asks how much of it the player owns. */
export function initProps(): void {
  updatePropData();
  tableController2.reqPropInfo();
}

function refreshDoubleCards(): void {
  tableController2.reqPropInfo(owned => {
    UserData.setLobbyPropData(owned);
    tell(['resultLayer', 'btnLayer'], 'showBtnPropDouble', true);
  });
}

/** The player has used a prop from his bag, such as a double card. */
export function userUseProp(id = 0): void {
  const { jump, useInfo = '' } = Hall.PropConfig.lobbyNormalProp[id] ?? {};
  if (jump?.includes('UseProp_'))
    showNotice(useInfo.replace('%d', StringUtils.dealBigNum(Hall.HallData.getDoublePropMax())));
  refreshDoubleCards();
}

function showThrow(from: number, to: number, propId: number, charm = 0): void {
  if (isSeat(from) && isSeat(to))
    tell('aniLayer', 'showPropAni', seatToLocal(from), seatToLocal(to), { propId, charm });
}

export const props = (timers: Timers): MsgHandlers<PropEvents> => ({
  emoji: (seat, type) => tell('playerManager', 'setEmoji', seatToLocal(seat), type),
  qiaopihua: (seat, type) => tell('talkBubble', 'setQiaopihua', seatToLocal(seat), type),
  avaterUrl: (seat, url) => tell('playerManager', 'avaterUrl', seatToLocal(seat), url),
  playerScoreType: () => tell('playerManager', 'updateIcon'),
  playerDressPropsTips: local => tell('talkBubble', 'initTipsBG', local, local),
  headProps(local) {
    if (TableData2.getHeadVip(local).length)
      timers.after(HEAD_FRAME_AFTER, () => tell('playerManager', 'showVip', local, true));
  },

  playerUserProps({ seat, info }) {
    const fields = info.replaceAll('client_param=[[', '').replaceAll(']];', '');
    const { propsid, propId, addcharm, toSeat } = formatLuaAwardData(fields);
    if (!propId || propsid !== propId) return;
    showThrow(seat, Number(toSeat), Number(propId), Number(addcharm) || 0);
    tableController2.reqPropInfo();
  },
  playerUsePropNew({ nSeat, nTargetSeat, nPropID }) {
    const prop = TableData2.getPropById(nPropID);
    if (prop) showThrow(nSeat, nTargetSeat, nPropID, prop.score);
  },
  respUsePropNew: ({ nFlag }) => explain(refusals[nFlag]),
  respUseProp: ({ flag }) => explain(smallPropRefusals[flag]),

  setPayProp: owned => tell('playerManager', 'setPayProp', OWN_LOCAL_SEAT, owned),
  usePayProp() {
    refreshDoubleCards();
    tell('playerManager', 'setPayProp', OWN_LOCAL_SEAT, { nNoPayProp: 0, nDoublePayProp: 0 });
  },
});
