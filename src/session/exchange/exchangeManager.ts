import { Srs } from '#framework/config/servers';
import { onePerName } from '#framework/util/onePerName';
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

/** The prize exchange. Only "exchange" drives its link; "def", on which the screens listen, would use the lobby's. */
export class ExchangeManager extends ExchangeChannel {
  static readonly getInstance = onePerName(ExchangeManager);

  readonly ModuleName = exchangeModuleConfig.ModuleName;
  private exchangeComp?: ExchangeComp;

  constructor(readonly name: string) {
    super();
  }

  init(): void {
    this.clear();
  }

  /** Opens the link, or opens it anew; requests can go out once "respConnectInfo" has come. */
  connectExchange(record: ConnectRecord = {}): void {
    const isOwn = this.name !== 'def';
    this.exchangeComp = ExchangeComp.new(isOwn ? LINK : 'def');
    this.exchangeComp.setConnectExchangeData(record);
    if (isOwn) this.exchangeComp.open(Srs.exchangeSrs);
    else this.exchangeComp.init();
  }

  /** From `connectExchange` until `close`, even while the link is lost and waits to be renewed. */
  isLink(): boolean {
    return !!this.exchangeComp;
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
    this.clear();
    this.exchangeComp?.close();
    this.exchangeComp = undefined;
  }
}
