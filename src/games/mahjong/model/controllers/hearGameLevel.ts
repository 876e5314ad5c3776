import { Hall } from '#framework/hall';
import { recordIn } from '#framework/util/jsonRecord';
import { isSeat } from '../config/seats';
import { CLIENT_FORWARD_SID, GLProtocol2 as GL } from '../messages/GLProtocol2';
import { TableData2 } from '../table/TableData2';
import { table } from '../table/table';
import type { LeavingEvents, On, PropEvents, Raise, ResultEvents } from './gameEvents';

const USUAL_TAX = 100;

const { seatToLocal } = TableData2;

/** The room's rules, and what a hand has come to. */
export function hearResults(on: On, raise: Raise<ResultEvents>): void {
  on(GL.msgRoomRuleExx, rule => {
    table.room.roomRule = rule;
    raise('roomRuleEx', rule);
  });
  on(GL.msgGameConfig, ({ nCanEscape }) => {
    table.room.canEscape = nCanEscape === 1;
  });
  on(GL.msgTax, ({ tax }) => {
    table.hand.tax = tax || USUAL_TAX;
  });
  on(GL.msgChengbao_Fchengbao, liability => {
    table.room.cbFcbList = liability;
  });
  on(GL.msgExtraBonus, bonus => {
    table.outcome.extraBonus = bonus;
    raise('extraBonus');
  });
  on(GL.msgResult, result => {
    for (const tiles of table.hand.tiles) tiles.limits = [];
    table.outcome.result = result;
    raise('result', result);
  });
  on(GL.msgGameTimeInfo, games => {
    const counted = table.room.gameTimeInfo?.nCurGameTime ?? games.nCurGameTime;
    table.room.gameTimeInfo = games;
    raise('gameTimeInfo', games, games.nCurGameTime > counted);
  });
}

/** How the players look and sound, what they say and what they throw. */
export function hearProps(on: On, raise: Raise<PropEvents>): void {
  on(GL.msgDialectType, ({ nSeat, nType }) => TableData2.setDialectType(nSeat, nType));
  on(GL.msgClientForward, ({ sSeat, sID, strContent }) => {
    if (!isSeat(sSeat)) return;
    const said = (key: string) => numberIn(strContent, key);
    if (sID === CLIENT_FORWARD_SID.CFSID_EMOJI) raise('emoji', sSeat, said('emojiType'));
    if (sID === CLIENT_FORWARD_SID.CFSIN_QIAOPIHUA) raise('qiaopihua', sSeat, said('qiaopihuaType'));
  });
  on(GL.msgAvaterUrl, ({ seat, url }) => {
    if (!isSeat(seat)) return;
    table.looks.headURL[seat] = url;
    const player = TableData2.getPlayerBySeat(seat);
    if (player) player.wxHeadUrl = url;
    raise('avaterUrl', seat, url);
  });
  on(GL.msgPlayerScoreType, ({ nScoreType }) => {
    table.room.scoreType = nScoreType;
    raise('playerScoreType');
  });
  on(GL.msgHeadProps, ({ nSeat, nPropID, nPropCount }) => {
    table.looks.headVip[seatToLocal(nSeat)] = nPropID.filter((_, i) => nPropCount[i] > 0);
    raise('headProps', seatToLocal(nSeat));
  });
  on(GL.msgPlayerDressProps, ({ nSeat, nDressProp }) => {
    const local = seatToLocal(nSeat);
    const worn = (type: number) => nDressProp.find(({ nDressType }) => nDressType === type)?.nPropID;
    table.looks.cardTipsType[local] = worn(Hall.PropConfig.tipsType);
    table.looks.roleType[local] = worn(Hall.PropConfig.roleType);
    raise('playerDressPropsTips', local);
    raise('playerDressPropsRole', local);
  });
  on(GL.msgPlayerUseProps, message => raise('playerUserProps', message));
  on(GL.msgPlayerUsePropNew, message => raise('playerUsePropNew', message));
  on(GL.msgRespUsePropNew, message => raise('respUsePropNew', message));
  on(GL.msgRespUseProp, message => raise('respUseProp', message));
  on(GL.msgPlayerUseProp, message => raise('playerUseProp', message));
  on(GL.msgPayProp, message => raise('setPayProp', message));
  on(GL.msgUsePayProp, ({ nUseNoPayProp, nUseDoublePayProp }) => {
    table.room.usePayProp = nUseNoPayProp.map((amount, seat) => ({
      nUseNoPayProp: amount,
      nUseDoublePayProp: nUseDoublePayProp[seat],
    }));
    raise('usePayProp');
  });
}

/** Another player wrote the text, so it can be anything. */
function numberIn(json: string, key: string): number {
  const value = recordIn(json)?.[key];
  return Number.isInteger(value) ? Number(value) : 0;
}

export function hearLeaving(on: On, raise: Raise<LeavingEvents>): void {
  on(GL.msgRespDismiss, message => raise('respDismiss', message));
  on(GL.msgQueryDismiss, message => raise('queryDismiss', message));
  on(GL.msgDismissResult, message => raise('dismissResult', message));
  on(GL.msgKickReason, message => raise('kickReason', message));
}
