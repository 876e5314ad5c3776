import { ControllerChannel } from '#framework/events/controllerChannel';
import * as read from '#framework/format/read';
import { Hall } from '#framework/hall';
import type { DaJiangSaiInfo, MatchReport } from '#lobby/base/data/daJiangSai';
import { HallData } from '#lobby/base/data/hallData';
import { connect } from '#net/connection/Connect';
import { Processid } from '#net/messages/Processid';
import { CustomProtocol } from '#net/services/CustomProtocol';
import { readMatchRecord, readReport } from './record';

const { ReqConnectMatch, XYID } = CustomProtocol;

type MatchMessages = { respConnectMatch: [match: DaJiangSaiInfo]; reportMatchInfo: [report: MatchReport] };

/** The grand prize match on the lobby's link: the player's record, and reports of how he fares. */
class DaJiangSaiServerController extends ControllerChannel<MatchMessages> {
  readonly className = 'daJiangSaiServerController';

  reqDaJiangSai(): void {
    connect.onNew(Processid.DIVeviduVU, XYID.kRespConnectMatch, this, this.respConnectMatch, this.className);
    connect.onNew(Processid.DIVeviduVU, XYID.kReportMatchInfo, this, this.reportMatchInfo, this.className);
    connect.send(new ReqConnectMatch());
  }

  private respConnectMatch({ flag, data }: CustomProtocol.RespConnectMatch): void {
    const record = { flag, data: flag === 0 ? read.json(readMatchRecord)(data) : undefined };
    HallData.setDaJiangSaiInfo(record);
    this.HandleMsg('respConnectMatch', record);
  }

  private reportMatchInfo(report: CustomProtocol.ReportMatchInfo): void {
    this.HandleMsg('reportMatchInfo', readReport(report));
  }
}

export const daJiangSaiServerController = new DaJiangSaiServerController();

Hall.add('daJiangSaiServerController', daJiangSaiServerController);

declare module '#framework/hall' {
  interface HallServices {
    daJiangSaiServerController: DaJiangSaiServerController;
  }
}
