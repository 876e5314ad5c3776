import { GlobalData } from '#framework/config/globalData';
import { ControllerChannel } from '#framework/events/controllerChannel';
import { Hall } from '#framework/hall';
import { urlEncode } from '#framework/http/urls';
import { sound } from '#framework/sound/sound';
import { outsideName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { GameInfoList } from '#lobby/base/data/gameInfoList';
import { SoundConfig } from '#lobby/base/data/soundConfig';
import { buy, TOO_FAST } from '#lobby/base/purchase/index';
import { PayCode } from '#platform/payment/payResults';
import type { Product } from '#platform/payment/product';
import type { PayCallback } from '#platform/payment/sanFangFuManager';
import type { ZhiFuType } from '#platform/payment/zhiFuType';
import { UserData } from '#session/userData';

/** Above everything else in the lobby. */
const HEIGHT = 1_000_000;

const screenOf = (gameId: number) => outsideName(`gameH5${gameId}`);

/** Games that are pages of the web, shown over the lobby. */
class LobbyGameH5Controller extends ControllerChannel {
  readonly className = 'LobbyGameH5Controller';
  /** How a page wants to be paid. */
  readonly PAY_CHANNEL = { SF: 0, ZFB: 1, WX: 2 } as const;

  init(): void {
    this.clear();
  }

  isGameH5(gameId: number | string): boolean {
    return !!GameInfoList[gameId]?.isGameH5;
  }

  showGameH5Layer(gameId: number): void {
    if (!this.isGameH5(gameId)) return;
    sound.stopMusic();
    pfbm.async().ui(screenOf(gameId)).show().top(HEIGHT);
  }

  /** Whether one of them covers the lobby, and whatever comes up there. */
  isAnyShown(): boolean {
    return Object.keys(GameInfoList).some(id => this.isGameH5(id) && pfbm.isShow(screenOf(Number(id))));
  }

  /** The page stays loaded for the next time. */
  hideGameH5Layer(gameId: number): void {
    pfbm.async().ui(screenOf(gameId)).hide();
    sound.playMusic(SoundConfig.hallbg, true, 'hall');
  }

  /** Logs the player in with his session: never log this address. */
  getGameH5Url(gameId: number): string {
    const { isGameH5, url } = GameInfoList[gameId] ?? {};
    if (!isGameH5 || !url) return '';
    return `${url}?type=3&numid=${UserData.numId}&ssid=${this.getSessionID()}&clienttype=0`;
  }

  getSessionID(): string {
    return urlEncode(`{${UserData.ssid}}`);
  }

  /** The game hears once of each payment, also of one that was not begun because another runs. */
  startPay(product: Product, payType: ZhiFuType, cb: PayCallback, order: object): void {
    let isAnswered = false;
    const result: PayCallback = (...outcome) => {
      if (!isAnswered) cb(...outcome);
      isAnswered = true;
    };
    const hasBegun = buy(product, { extra: order, webGame: { payType, result } });
    if (!hasBegun) result(false, PayCode.cancelled, TOO_FAST);
  }
}

export const lobbyGameH5Controller = new LobbyGameH5Controller();

declare module '#framework/hall' {
  interface HallServices {
    LobbyGameH5Controller: LobbyGameH5Controller;
  }
}

Hall.add('LobbyGameH5Controller', lobbyGameH5Controller);
GlobalData.addData('GameH5Controller', lobbyGameH5Controller);
