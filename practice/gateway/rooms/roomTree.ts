import { UniqueChannelName } from '#framework/config/channel';
import { UniquePackageName } from '#framework/config/edition';
import { GameConfig } from '#framework/config/gameConfig';
import type { TreeNode } from '#net/roomTree/treeFile';
import { NO_END } from '#session/rooms/limits';
import { RoomFlag } from '#session/rooms/roomCodes';
import { MOST_FROM_CARD } from '../props';
import { type Room, roomTable } from './roomTable';

/** What opens by itself in the lobby. Of each list a visit shows the first that is due. */
const popups: Record<string, string[]> = {
  popActive: [
    'natureBackGift',
    'NewPlayerAward',
    'huiKuiAct',
    'firstChargeLayer',
    'daySaleCharge',
    'mysteriousGiftLayer',
    'TreasureFaceView',
    'attractTask',
  ],
  popFunction: ['playAwardLayer', 'CouponNearTimeLimitTip', 'chatXNLayer', 'luckyBoxLayer', 'shakeLayer'],
  popOther: ['dailySignIn'],
  popAd: ['gameZDSKLayer', 'roleFaceLayer', 'rivEvivEdavAD', 'popUpLayer', 'activityLayer'],
};

const popupLists = (areOn: boolean) =>
  Object.fromEntries(
    Object.entries(popups).map(([list, names]) => [list, JSON.stringify(areOn ? names : [])]),
  );

/** By package, such as "OPPO_DVSK": its approved version, above which it counts as under review by its store. */
const approved = Object.fromEntries(
  ['', ...Object.values(UniqueChannelName)].flatMap(store =>
    Object.values(UniquePackageName).map(edition => [`${store}_${edition}`, GameConfig.wxMiniVersion]),
  ),
);

/** The lobby's settings. */
const lobby = {
  ...approved,
  ...popupLists(true),
  /** At the end of the upper row, so that no room is pushed out of sight. */
  JUMP_GAME: JSON.stringify([{ gameId: 42038, jump: 42228, sort: 3, name: 'Fenka翻倍牌', levele: 0 }]),
  /** 0: no online match. */
  Dururo_Dir_Sai: 1,
  AI_HEAD: 1,
  /** What a ruined card player is offered: 2 is the no-loss pack, and then the bankrupt gift. */
  nBankruptRevengeType: 2,
  nPropDoubleMax: MOST_FROM_CARD,
};

/** In the tree every value is a text. */
const ext = (values: Readonly<Record<string, string | number>>): TreeNode['ext'] =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [name, String(value)]));

/** The text "0" would switch an optional field on, so what a room lacks is left out. */
function roomNode({ game, level, mode, flag, privateKind, servers, ...room }: Room): TreeNode {
  const [minscore, maxscore = NO_END] = room.entry;
  const [qsMinScore, qsMaxScore = NO_END] = room.advised;
  return {
    ext: ext({
      name: room.name,
      gameid: game,
      group: room.group,
      roommode: mode,
      playtype: 4,
      player: room.capacity,
      levele: level,
      // The tables advise nobody to leave the online match: other rooms don't count for it.
      ...(flag !== RoomFlag.onlineMatch && { upDownLv: level }),
      vrRoomLv: level,
      base: room.base,
      servicepay: room.base,
      minscore,
      maxscore,
      qsMinScore,
      qsMaxScore,
      ...room.tile,
      ...(flag && { flag }),
      ...(privateKind === undefined ? {} : { boxRoomIndex: privateKind }),
    }),
    children: servers.map(id => ({ ext: ext({ roomid: id, appid: id }) })),
  };
}

/** What the lobby downloads: its settings, the games and their rooms. */
export const roomTree: TreeNode = {
  ext: ext(lobby),
  children: roomTable.map(({ game, name, title, hasContests, rooms }) => ({
    ext: ext({ id: game, name, title, ...(hasContests && { flag: RoomFlag.audition, xianShangSai: 1 }) }),
    children: rooms.map(roomNode),
  })),
};

export const withoutPopups = (tree: TreeNode): TreeNode => ({
  ...tree,
  ext: { ...tree.ext, ...popupLists(false) },
});
