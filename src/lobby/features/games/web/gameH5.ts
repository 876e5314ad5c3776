import { component, fields, Node, WebView } from '#engine';
import { Closable } from '#framework/views/closable';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { PayCode } from '#platform/payment/payResults';
import { zhiFuType } from '#platform/payment/zhiFuType';
import { lobbyGameH5Controller } from './lobbyGameH5Controller';
import { type PayRequest, payRequestIn } from './payRequests';

const { PAY_CHANNEL } = lobbyGameH5Controller;

/** The one web game that there is, and what its page asks the client to do. */
@component('gameH599001')
export class GameH5 extends fields(Closable, { gameWebView: WebView, nodeWait: Node }) {
  isPageLoaded = false;

  override onLoad(): void {
    this.gameWebView.url = lobbyGameH5Controller.getGameH5Url(GameIDList.VRNK_H5);
  }

  override onEnable(): void {
    this.nodeWait.active = !this.isPageLoaded;
  }

  /** The web view passes on only what comes from the game's own page. */
  onLoadWebView(event: string, message?: unknown): void {
    if (event === 'loaded') {
      this.isPageLoaded = true;
      this.nodeWait.active = false;
    }
    const request = event === 'message' && payRequestIn(message);
    if (request) this.autoPay(request, PAY_CHANNEL.ZFB);
  }

  autoPay({ order, product }: PayRequest, channel: number): void {
    const payType = channel === PAY_CHANNEL.WX ? zhiFuType.wx : zhiFuType.zfb;
    const answer = (ok: boolean, code: unknown, text: string) => {
      // Whoever changes his mind goes on playing.
      if (ok || code === PayCode.cancelled || !this.isValid) return;
      this.close();
      showMessage(text);
    };
    lobbyGameH5Controller.startPay(product, payType, answer, order);
  }

  override close(): void {
    lobbyGameH5Controller.hideGameH5Layer(GameIDList.VRNK_H5);
  }
}
