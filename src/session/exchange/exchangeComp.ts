import { onePerName } from '#framework/util/onePerName';
import { Processid } from '#net/messages/Processid';
import { ExchangeProtocol } from '#net/services/ExchangeProtocol';
import { LinkComp } from '../links/linkComp';
import { exchangeChannel } from './exchangeChannel';
import { exchangeModuleConfig } from './exchangeModule';
import { Products } from './products';

const { XYID } = ExchangeProtocol;

/** The fields of a request; those left out keep their defaults. */
type Fields<M> = M extends new (fields?: infer F) => unknown ? NonNullable<F> : never;

export type ConnectRecord = Fields<typeof ExchangeProtocol.ReqPlayerConnect>;
export type ProductRequest = Fields<typeof ExchangeProtocol.ReqExchangeInfo>;
export type ExchangeRequest = Fields<typeof ExchangeProtocol.ReqExchange>;
export type HistoryRequest = Fields<typeof ExchangeProtocol.ReqExchangeHistroy>;
export type RankRequest = Fields<typeof ExchangeProtocol.ReqRankList>;
export type Activity = Fields<typeof ExchangeProtocol.CheckAct>;

/** Speaks with the exchange service, and puts together the answers that come in pieces. */
export class ExchangeComp extends LinkComp {
  static readonly new = onePerName(ExchangeComp);

  protected readonly owner = exchangeModuleConfig.ModuleName;
  private readonly products = new Products();
  private _connectExchangeData: ConnectRecord = {};
  private _allHistroy: ExchangeProtocol.RespExchangeHistroy['eHistroy'] = [];
  private _nRankList: ExchangeProtocol.RespRankList['nRinkInfo'] = [];

  /** An empty record keeps the last. */
  setConnectExchangeData(record: ConnectRecord): void {
    if (Object.keys(record).length) this._connectExchangeData = record;
  }

  connectExchange(): void {
    this.init();
    this.connect.send(new ExchangeProtocol.ReqPlayerConnect(this._connectExchangeData));
  }

  ReqExchangeInfo({ nID, nSize }: ProductRequest): void {
    this.products.expect(Array.from(nID ?? [], Number));
    this.connect.send(new ExchangeProtocol.ReqExchangeInfo({ nID, nSize }));
  }

  ReqRefreshExchangeProduct(id: number): void {
    this.products.expectRefresh();
    this.connect.send(new ExchangeProtocol.ReqExchangeInfo({ nID: [id], nSize: 1 }));
  }

  ReqExchangeProps(): void {
    this.connect.send(new ExchangeProtocol.ReqExchangeProps({ nAskid: 0 }));
  }

  ReqExchange(request: ExchangeRequest): void {
    this.connect.send(new ExchangeProtocol.ReqExchange(request));
  }

  ReqExchangeHistroy(request: HistoryRequest): void {
    this._allHistroy = [];
    this.connect.send(new ExchangeProtocol.ReqExchangeHistroy(request));
  }

  ReqRankList(request: RankRequest): void {
    this._nRankList = [];
    this.connect.send(new ExchangeProtocol.ReqRankList(request));
  }

  /** Keeps the link alive. */
  CheckAct(activity: Activity): void {
    this.connect.send(new ExchangeProtocol.CheckAct(activity));
  }

  onClearData(): void {
    this.products.clear();
    this._allHistroy = [];
  }

  /** The link's login keeps this connection too, so that the next link is heard here again. */
  close(): void {
    this.leave();
    this.onClearData();
    this.clear();
    this.connect.del();
    this.connect.close();
  }

  protected override listen(): void {
    const { exchange } = Processid;
    for (const [xyid, name] of [
      [XYID.CMDT_RESPCONNECTINFO, 'respConnectInfo'],
      [XYID.CMDT_RESPCONNECTINFOEX, 'respConnectInfoEx'],
      [XYID.CMDT_RESPEXCHANGEPROPS, 'respExchangeProps'],
      [XYID.CMDT_RESPEXCHANGE, 'respExchange'],
    ] as const)
      this.on(exchange, xyid, answer => exchangeChannel.HandleMsg(name, answer));
    this.on(exchange, XYID.CMDT_RESPEXCHANGEINFO, answer => this.products.add(answer));
    this.on(exchange, XYID.CMDT_RESPEXCHANGEHISTROY, this.onRespExchangeHistroy);
    this.on(exchange, XYID.CMDT_RESPRANKLIST, this.onRespRankList);
  }

  protected onLogin(): void {
    this.connectExchange();
  }

  protected onRefused(flag: number): void {
    console.log(`exchange srs登录失败，flag=${flag}`);
  }

  private onRespExchangeHistroy(page: ExchangeProtocol.RespExchangeHistroy): void {
    page.eHistroy = this._allHistroy = [...this._allHistroy, ...page.eHistroy];
    if (page.eHistroy.length < page.nTotal) return;
    this._allHistroy = [];
    exchangeChannel.HandleMsg('respExchangeHistroy', page);
  }

  private onRespRankList(page: ExchangeProtocol.RespRankList): void {
    page.nRinkInfo = this._nRankList = [...this._nRankList, ...page.nRinkInfo];
    if (page.nFinish !== ExchangeProtocol.RespRankList.ENUM.FLAG.FG_END) return;
    this._nRankList = [];
    exchangeChannel.HandleMsg('respRankList', page);
  }
}
