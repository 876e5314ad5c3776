import { Hall } from '#framework/hall';
import { CARD_BACK_TYPE, NORMAL } from '../gameDefine';
import { GLProtocol as GL } from '../messages/GLProtocol';
import { table } from '../table/table';
import { isBoxMode } from './currentRoom';
import type { GameLink } from './gameEvents';

/** The room's rules and stakes. */
export function hearRules(link: GameLink): void {
  link.on(GL.msgGameConfig, config => {
    table.room.gameConfig = config;
    if (isBoxMode()) table.lasting.baseScore = config.nBoxModeBase;
    link.HandleMsg('gameConfig', config);
  });
  link.on(GL.msgPlayerConfig, config => {
    table.room.playerGameConfig = config;
    link.HandleMsg('palyerGameConfig');
  });
  link.on(GL.msgBase, ({ iBase }) => {
    if (isBoxMode()) return;
    table.lasting.baseScore = iBase;
    link.HandleMsg('baseScore', iBase);
  });
  link.on(GL.msgGameZhang, ({ sDivideCount, nServicePay, nMinStartJF }) => {
    table.lasting.gameZhang = { divideCount: sDivideCount, servicePay: nServicePay, minStartJF: nMinStartJF };
    link.HandleMsg('gameZhang');
  });
  link.on(GL.msgLianZhaBuDai, ({ bLianZhaBuDai }) => {
    table.lasting.lianZhaBuDai = bLianZhaBuDai;
  });
  link.on(GL.msgEnableRememberCard, ({ bEnable }) => {
    table.room.enableRememberCard = bEnable;
    link.HandleMsg('enableRememberCard');
  });
  link.on(GL.msgTrustLimit, ({ trustPunishTime }) => {
    table.lasting.trustPunishTime = trustPunishTime / 1000;
  });
  link.on(GL.msgFreeMixCardsCount, ({ count }) => {
    table.lasting.freeMixCardCount = count;
  });
}

/** What the players wear and hold. */
export function hearDress(link: GameLink): void {
  link.on(GL.msgAvatarUrl, ({ seat, avatarUrl }) => {
    const { player } = table.seating.on(seat);
    if (player.isVaildPlayer()) player.headUrl = avatarUrl;
  });
  link.on(GL.msgCardBackProps, ({ nSeat, nPropID }) => {
    table.seating.on(nSeat).cardBackType = NORMAL.CARD_BACK_PROPS[nPropID] ?? CARD_BACK_TYPE.TYPE_0;
  });
  link.on(GL.msgPlayerDressProps, ({ nSeat, nDressProp }) => {
    const seat = table.seating.on(nSeat);
    const worn = (type: number) => nDressProp.find(({ nDressType }) => nDressType === type)?.nPropID ?? null;
    seat.tipsType = worn(Hall.PropConfig.tipsType);
    seat.roleType = worn(Hall.PropConfig.roleType);
    link.HandleMsg('dressProps', table.seating.seatToLocal(nSeat));
  });
  link.on(GL.msgHeadProps, message => link.HandleMsg('headProps', message));
  link.on(GL.msgPayProp, message => link.HandleMsg('setPayProp', message));
}
