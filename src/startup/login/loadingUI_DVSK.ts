import { component } from '#engine';
import { BaoTiLeiXingID } from '#framework/config/edition';
import { GameConfig } from '#framework/config/gameConfig';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { isSkAppStore } from '#framework/util/builds';
import { BundleConfig } from './bundleConfig';
import { LoginStart } from './loginStart';
import { SkinName } from './skinConfig';
import { updateTexts } from './updateTexts';

const REFUSED_BY_WECHAT = 147;

@activeUIEmit
@component(`LoadingUI${SkinName}`)
export class LoadingUI_DVSK extends LoginStart {
  protected readonly edition = BaoTiLeiXingID.DVSK;
  readonly lists = BundleConfig.DVSK;
  protected readonly updateTexts = updateTexts.DVSK;

  protected mustAskFirst(): boolean {
    return isSkAppStore();
  }

  protected appId(): object {
    return { game_id: GameConfig.channelid };
  }

  protected isOldWeChatLogin(flag: number): boolean {
    return flag === REFUSED_BY_WECHAT;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    loadingUI_DVSK: LoadingUI_DVSK;
  }
}
