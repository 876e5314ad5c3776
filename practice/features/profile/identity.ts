import * as read from '#framework/format/read';
import { getBLen } from '#framework/format/width';
import type { readPlace } from '#lobby/base/identity/locationController';
import type { readFirstChange } from '#lobby/base/identity/userInfoController';
import { RENAME_CARD } from '#lobby/base/props/catalogue/normalProps';
import type { Player } from '../../gateway/Player';
import { propsOf, spend } from '../../gateway/props';
import { stateOf } from '../../gateway/stateOf';
import { accepted, forPlayer, refused } from '../../gateway/web/forPlayer';
import type { Pages } from '../../gateway/web/pages';

/** 2 to 5 Chinese characters, or 4 to 10 letters and digits. */
const isName = (text: string): boolean =>
  /^[\p{Script=Han}\da-z]+$/iu.test(text) && getBLen(text) >= 4 && getBLen(text) <= 10;

const renamed = stateOf('renamed', (_: Player) => ({ before: false }));

/** The first change is free, and so is the name that he has: he may not have heard that he got it. */
export function rename(player: Player, name: string) {
  if (!isName(name)) return refused('昵称为2-5个中文或4-10个字母、数字');
  if (name === player.nickname) return accepted();
  const state = renamed(player);
  if (state.before && !spend(propsOf(player), RENAME_CARD, 1)) return refused('改名卡不足');
  state.before = true;
  player.nickname = name;
  return accepted();
}

/** The name that the mini-game host knows him by. It holds until he chooses one himself, and is no change of his. */
function takeOver(player: Player, name: string) {
  if (!isName(name) || renamed(player).before) return refused('昵称未更改');
  player.nickname = name;
  return accepted();
}

/** Where the player is, and what he is called. */
export const identity: Pages = {
  'GET /extendinfo/getipinfo': () =>
    accepted<typeof readPlace>({ country: '中国', province: '浙江', city: '杭州' }),

  'GET /user/updatenicknamebefore': forPlayer(player =>
    accepted<typeof readFirstChange>({ first: renamed(player).before ? 0 : 1 }),
  ),

  'POST /user/updatenickname': forPlayer((player, { nickname, gameid }) => {
    const name = decodeURIComponent(read.text(nickname));
    return read.text(gameid) === '0' ? takeOver(player, name) : rename(player, name);
  }),
};
