/*
 * Fills the session with a made-up player for the gallery: props, worn items, role levels and a
 * running sale. It writes straight into the shared UserData, roleData and GameConfig, and returns
 * a function that puts the skin id back. The options choose the role on show, whether the second
 * one is owned, and the skin.
 */
import { BaoTiLeiXingID, GameConfig } from '#framework/config/index';
import { Format } from '#framework/format/format';
import { DAY } from '#framework/format/times';
import { fillRooms } from '#gallery/rooms';
import { NEVER, PropConfig } from '#lobby/base/props/index';
import { saveLocalPropInfo } from '#lobby/base/props/propRecords';
import { UserData } from '#session/userData';
import { MASCOT, WHITE_LADY } from './roles/roleConfig';
import { roleData } from './roles/roleData';

/** A player with something on every tab, of which a little is new, during the sale of the second role. */
export function fillInventory({
  ownsLady = false,
  selected = WHITE_LADY,
  skinId = BaoTiLeiXingID.DVSK as number,
} = {}) {
  fillRooms();
  // Taken before the next line overwrites it, for the function returned at the end.
  const before = { skinId: GameConfig.skinId };
  GameConfig.skinId = skinId;
  // Whole seconds since 1970, with DAY in seconds; a negative number of days lies in the past.
  const inDays = (days: number) => Math.floor(Date.now() / 1000 + days * DAY);
  const counts = { 120265: 26, 120267: 12, 120268: 8, 120270: 3, 120275: 1, 120346: 1, 120347: 2, 120350: 4 };
  const timed = [120182, 120189, 120206, 120204, 120386, 120403, 120200, ...(ownsLady ? [WHITE_LADY] : [])];
  // Later entries win for the same id, so a free prop ends up with NEVER even if it is listed
  // above.
  UserData.propInfo = Object.fromEntries([
    ...Object.entries(counts).map(([id, count]) => [id, { count }]),
    ...timed.map(id => [id, { timeend: inDays(29.5) }]),
    ...PropConfig.getAllFreePropInfo().map(id => [id, { timeend: NEVER }]),
  ]);
  // Slot number to prop id. Slot 38 wears the mascot, in step with the useId set below.
  const worn = { 31: 120182, 32: 4, 33: 1000, 36: 20, 37: 21, 38: MASCOT };
  UserData.dressPropInfo = Object.fromEntries(
    Object.entries(worn).map(([slot, id]) => [slot, { props_id: id }]),
  );
  const news = [120346, 120189, 120204];
  // Saves the owned ids as already known, except the three in news, which are left to count as
  // new.
  saveLocalPropInfo(
    Object.keys(UserData.propInfo)
      .map(Number)
      .filter(id => !news.includes(id)),
  );

  // The role in use and the role on show are set apart, so by default the screen opens on one that
  // is not in use.
  Object.assign(roleData, { useId: MASCOT, selectRoleId: selected, selectSoundType: 0 });
  // These setters take the value first and the id second. With 60 of 60, the level bar is full for
  // every role.
  for (const { id, quality = 0 } of Object.values(PropConfig.roleProp)) {
    roleData.setQuality(quality, id);
    roleData.setLv(60, id);
    roleData.setTotalLv(60, id);
  }
  roleData.setResultBonus(WHITE_LADY, 15_000);
  // The sale began a day ago and ends in 6.1 days, so it is running whenever the sample is shown.
  // Format.date gets milliseconds, hence the factor of 1000.
  const [st, et] = [-1, 6.1].map(days => Format.date(inDays(days) * 1000, 'YYYY-MM-DD hh:mm:ss'));
  roleData.setSaleList([{ id: 2701, st, et, ext: { propId: WHITE_LADY, price: 168, salePrice: 68 } }]);

  // Restores GameConfig.skinId alone; UserData and roleData keep what was filled in.
  return () => Object.assign(GameConfig, before);
}
