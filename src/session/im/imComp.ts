import { MEvents } from '#framework/events/moduleEvent';
import { onePerName } from '#framework/util/onePerName';
import { describeMessage } from '#net/log';
import { Processid } from '#net/messages/Processid';
import { protocolManager } from '#net/messages/ProtocolManager';
import { ImProtocol } from '#net/services/ImProtocol';
import { LinkComp } from '../links/linkComp';
import { ClientType } from '../login/codes';
import { heard, imChannel } from './imChannel';
import { imModuleConfig } from './imModule';
import { isDelivery, noticeIn } from './pushedText';

const { EventName, ModuleName } = imModuleConfig;
const { ReqGetIMMsgList, ReqJoin, ReqSendMsg, ReqSubscribe, RespJoin, XYID } = ImProtocol;

/** Joins the IM service, and passes on what it pushes. */
export class ImComp extends LinkComp {
  static readonly new = onePerName(ImComp);

  protected readonly owner = ModuleName;
  private _isConnect = false;

  /** A link that replaces another does so without a word of the other's end. */
  override init(): void {
    this._isConnect = false;
    super.init();
  }

  /** The service pushes its texts from now on. */
  getIsConnect(): boolean {
    return this._isConnect;
  }

  connectIm(): void {
    this.init();
    this.connect.send(new ReqJoin({ client_type: ClientType.mobile }));
  }

  ReqSubscribe(): void {
    this.connect.send(new ReqSubscribe({ game_id: 0, room_id: 0 }), () => this.ReqGetIMMsgList());
  }

  ReqGetIMMsgList(cursor = 0): void {
    this.connect.send(new ReqGetIMMsgList({ cursor }));
  }

  ReqSendMsg(target_areaid: number, target_numid: number, msg: string, msg_ext: string): void {
    if (target_areaid && target_numid)
      this.connect.send(new ReqSendMsg({ target_areaid, target_numid, msg, msg_ext }));
  }

  protected override listen(): void {
    this.on(Processid.im, XYID.kRespJoin, this.OnMsgRespJoin);
    this.on(Processid.im, XYID.kRespGetIMMsgList, this.OnRespGetIMMsgList);
    this.on(Processid.im, XYID.kPublishMsg, this.OnMsgPublishMsg);
    this.on('socket', 'close', this.reConnect);
    this.on('socket', 'error', this.onSrsErr);
  }

  protected onLogin(): void {
    this.connectIm();
  }

  protected onRefused(): void {
    this._isConnect = false;
  }

  OnMsgRespJoin(answer: ImProtocol.RespJoin): void {
    const { appid, flag, in_appid } = answer;
    if (flag === RespJoin.Flag.kSuccess) {
      protocolManager.setProcess2Appid(Processid.im, appid);
      this.ReqSubscribe();
    } else if (flag === RespJoin.Flag.kConflict) {
      protocolManager.setProcess2Appid(Processid.im, in_appid);
      this.connectIm();
    } else {
      console.error('connect im error', describeMessage(answer));
      this._isConnect = false;
    }
  }

  OnRespGetIMMsgList(): void {
    this._isConnect = true;
    imChannel.HandleMsg('respGetIMMsgList', '');
  }

  OnMsgPublishMsg(message: ImProtocol.PublistIM): void {
    // The transport logs none of the many pushed texts, but a delivery has to be found later.
    if (isDelivery(message.msg)) console.log(describeMessage(message));
    const notice = noticeIn(message.msg);
    if (!notice) return;
    const [name, data] = notice;
    if (name === 'respImChargeMessage') heard.deliveries.push(data);
    imChannel.HandleMsg(name, data);
  }

  override onSrsErr(): void {
    this._isConnect = false;
    MEvents.Module(ModuleName).emit(EventName.SOCKET_ERROR, {});
  }

  reConnect(): void {
    this._isConnect = false;
  }
}
