import { GameConfig } from '#framework/config/gameConfig';
import type { ServerAd } from './ads';

const sign = (name: string): string => `hall:res/texture/notices/sign-${name}`;

const screens: Readonly<Record<string, string>> = { StoreLayer: sign('shop'), luckyBoxLayer: sign('box') };

/** The picture of the game or the screen that an ad leads to. */
export function signOf({ cmddata: { classfunc = '', gameid = 0 } }: ServerAd): string {
  if (gameid && gameid !== GameConfig.lobbyid) return `hall:res/texture/gameIcon/img_more_game_btn_${gameid}`;
  return screens[classfunc] ?? sign('lantern');
}
