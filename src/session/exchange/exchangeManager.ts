import { Srs } from '#framework/config/servers';
import { onePerName } from '#framework/util/onePerName';
import { openLink } from '../links/linkComp';
import { atEachLogin } from '../login/atEachLogin';
import { ExchangeChannel } from './exchangeChannel';
import {
  type Activity,
  type ConnectRecord,
  ExchangeComp,
  type ExchangeRequest,
  type HistoryRequest,
  type ProductRequest,
  type RankRequest,
} from './exchangeComp';
import { exchangeModuleConfig } from './exchangeModule';

const LINK = 'exchange';

/** How often an open shop looks whether its link still stands, in ms. */
const WATCH_PAUSE = 3000;

/** The prize exchange. Only "exchange" drives its link; "def", on which the screens listen, would use the lobby's. */
export class ExchangeManager extends ExchangeChannel {
  static readonly getInstance = onePerName(ExchangeManager);

  readonly ModuleName = exchangeModuleConfig.ModuleName;
  private exchangeComp?: ExchangeComp;
  private _isLink = false;
  private watch?: ReturnType<typeof setInterval>;

  constructor(readonly name: string) {
    super();
  }

  init(): void {
    this.clear();
  }

  /** Opens the link, or opens it anew; requests can go out once "respConnectInfo" has come. */
  connectExchange(record: ConnectRecord = {}): void {
    const isOwn = this.name !== 'def';
    if (isOwn) openLink(LINK, Srs.exchangeSrs);
    this.exchangeComp = ExchangeComp.new(isOwn ? LINK : 'def');
    this.exchangeComp.init();
    this.exchangeComp.setConnectExchangeData(record);
    this._isLink = true;
    clearInterval(this.watch);
    if (isOwn)
      this.watch = setInterval(() => this.exchangeComp?.isLost && this.connectExchange(), WATCH_PAUSE);
  }

  /** From `connectExchange` until `close`, even while the link is lost and waits to be renewed. */
  isLink(): boolean {
    return this._isLink;
  }

  // Without a link nothing is asked.

  ReqExchangeInfo(request: ProductRequest): void {
    this.exchangeComp?.ReqExchangeInfo(request);
  }

  ReqExchangeProps(): void {
    this.exchangeComp?.ReqExchangeProps();
  }

  ReqToExchange(request: ExchangeRequest): void {
    this.exchangeComp?.ReqExchange(request);
  }

  ReqExchangeHistroy(request: HistoryRequest): void {
    this.exchangeComp?.ReqExchangeHistroy(request);
  }

  ReqRankList(request: RankRequest): void {
    this.exchangeComp?.ReqRankList(request);
  }

  CheckAct(activity: Activity): void {
    this.exchangeComp?.CheckAct(activity);
  }

  /** The channel is that of all managers, so their listeners go too. */
  close(): void {
    this._isLink = false;
    clearInterval(this.watch);
    this.clear();
    this.exchangeComp?.close();
    this.exchangeComp = undefined;
  }
}

atEachLogin.add(() => {
  const manager = ExchangeManager.getInstance(LINK);
  if (manager.isLink()) manager.connectExchange();
});
