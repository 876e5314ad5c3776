import { GameConfig } from '#framework/config/gameConfig';
import { Hall } from '#framework/hall';
import { TextDecoderGBK } from '#framework/text/gbk';
import { recordIn } from '#framework/util/jsonRecord';
import { FWProtocol as FW } from '#games/common/model/frame/FWProtocol';
import { FrameChannel } from '#games/common/model/link/FrameChannel';
import { FuPanData } from '#games/common/model/replay/transfer';
import { GameProtocol } from '#net/game/GameProtocol';
import { protocolManager } from '#net/messages/ProtocolManager';
import { RoomData } from '#session/rooms/index';
import { UserData } from '#session/userData';
import { GAME_ID_STR } from '../gameConfig';
import { keepReplay } from '../records/recordController';
import type { PlayerData } from '../table/PlayerData';
import { readTicketActInfo, type TicketActInfo } from '../table/room';
import { OWN_SEAT, SEATS } from '../table/Seating';
import { TableData } from '../table/TableData';
import { setResultPlayer, table } from '../table/table';
import { Arrival, Stage } from './Arrival';
import { getCurRoomConfig, getCurRoomData, isBoxMode, isOpenTicketAct, roomLevel } from './currentRoom';

protocolManager.addGameProtocol(FW, GAME_ID_STR);

const { ReqPlayerAct, XYID } = GameProtocol;

const TICKET_SCRIPT = 7783;

/** `seat` is a local seat. */
export type TableEvents = {
  tableData: [];
  playerData: [seat: number];
  playerDataEx: [seat: number, player: PlayerData];
  playerEnter: [seat: number, player: PlayerData];
  /** The model still has the player. */
  playerLeave: [seat: number, message: FW.msgPlayerLeave];
  showStartBtn: [shown: boolean];
  onPopupMsgBox: [text: string];
  ticketActInfo: [info: TicketActInfo];
  showTicket: [shown: boolean];
};

const isOwn = (numid: number): boolean => numid === Number(UserData.numid);

/** All of the card table that is not the game itself: who sits there, and the player's requests to the room. */
class TableController extends FrameChannel<TableEvents> {
  readonly className = `TableController_${GAME_ID_STR}`;

  readonly getCurRoomData = getCurRoomData;
  readonly getCurRoomConfig = getCurRoomConfig;
  readonly isOpenTicketAct = isOpenTicketAct;

  /** By player number. */
  private readonly arrivals = new Map<number, Arrival>();

  override clear(): void {
    super.clear();
    this.arrivals.clear();
  }

  /** All that brings the player of this seat has been heard. */
  hasCome(seat: number): boolean {
    return !!this.arrivals.get(TableData.getPlayerByLocalSeat(seat).numid)?.isOver;
  }

  sendReady(): void {
    const own = TableData.getSelf();
    if (own.isVaildPlayer())
      this.send(new FW.msgPlayerStart({ nBrandID: GameConfig.areaid, nNumberID: own.numid }));
  }

  /** Asks for a free seat of a private room. */
  changeSeat(serverSeat: number, table_id = TableData.tableID): void {
    const request = new ReqPlayerAct({
      action: ReqPlayerAct.Action.kChangeSeat,
      sit_order: serverSeat,
      table_id,
    });
    this.send(request, ({ flag, msg_box }: GameProtocol.RespPlayerAct) => {
      if (flag !== 0) console.log('changeSeat refused:', TextDecoderGBK(msg_box?.text ?? []));
    });
  }

  /** "ticketActInfo" answers. Nothing is asked where the activity does not run. */
  sendGetTicketActInfo(): void {
    if (!isOpenTicketAct()) return;
    const script = `stype=${TICKET_SCRIPT};getSelfGameInfo=1;level=${roomLevel() + 1};`;
    Hall.lobbyAwardController.reqAwardInfo(
      script,
      TICKET_SCRIPT,
      RoomData.getCurGameId(),
      ([name, payload]) => {
        const record = name === 'TicketAct_respSelfGameInfo' && recordIn(payload);
        if (!record) return;
        const info = readTicketActInfo(record);
        table.room.ticketActInfo = info;
        this.HandleMsg('ticketActInfo', info);
      },
    );
  }

  protected override subscribe(): void {
    super.subscribe();
    this.on(FW.msgTableData, ({ nGameID, nRoomID, nTableID }) => {
      Object.assign(table.room, { gameID: nGameID, roomID: nRoomID, tableID: nTableID });
      this.HandleMsg('tableData');
    });
    this.on(FW.msgPlayerData, data => this.inTurn(Stage.data, data, () => this.onPlayerData(data)));
    this.on(FW.msgPlayerDataEx, state => this.inTurn(Stage.state, state, () => this.onPlayerDataEx(state)));
    this.on(FW.msgPlayerEnter, entry => this.inTurn(Stage.entry, entry, () => this.onPlayerEnter(entry)));
    this.on(FW.msgPlayerLeave, message => this.onPlayerLeave(message));
    this.on(FW.msgPlayerStart, ({ nNumberID }) => {
      if (isBoxMode() && isOwn(nNumberID)) this.HandleMsg('showStartBtn', false);
    });
    this.onService(XYID.kPopupMsgBox, ({ text }: { text?: Uint8Array }) =>
      this.HandleMsg('onPopupMsgBox', TextDecoderGBK(text ?? [])),
    );
    this.joinReplays(new FuPanData('replaces'), keepReplay);
  }

  /** A record names the seat that its player has by then, and partners may change places during the deal. */
  private inTurn(stage: number, { nNumberID }: { nNumberID: number }, handle: () => void): void {
    table.hand.deal.take(() => {
      const arrival = this.arrivals.get(nNumberID) ?? new Arrival();
      this.arrivals.set(nNumberID, arrival);
      arrival.take(stage, handle);
    });
  }

  private onPlayerData(data: FW.msgPlayerData): void {
    if (!SEATS.includes(data.nSeat)) return;
    table.seating.setPlayerData(data, isOwn(data.nNumberID));
    // The desktop shell has no lobby that knows his gold.
    if (protocolManager.desktopShell && isOwn(data.nNumberID)) UserData.sr = String(data.nPlayTypeScore);
    this.HandleMsg('playerData', TableData.seatToLocal(data.nSeat));
    setResultPlayer();
  }

  private onPlayerDataEx({ nBrandID, nNumberID, nPlayState }: FW.msgPlayerDataEx): void {
    const player = table.seating.find(nBrandID, nNumberID);
    if (!player) return;
    player.playState = nPlayState;
    this.HandleMsg('playerDataEx', player.localSeat, player);
  }

  private onPlayerEnter({ nBrandID, nNumberID }: FW.msgPlayerEnter): void {
    const player = table.seating.find(nBrandID, nNumberID);
    if (!player) return;
    if (player.localSeat === OWN_SEAT) {
      player.setInitExp(player.getInitExp() ?? player.exp);
      if (isOpenTicketAct()) this.sendGetTicketActInfo();
      else this.HandleMsg('showTicket', false);
    }
    this.HandleMsg('playerEnter', player.localSeat, player);
  }

  private onPlayerLeave(message: FW.msgPlayerLeave): void {
    // Nobody goes while a hand needs him, so this one is over, and what has waited for its deal comes first.
    table.hand.deal.end();
    this.arrivals.delete(message.nNumberID);
    const player = table.seating.find(message.nBrandID, message.nNumberID);
    if (!player) return;
    this.HandleMsg('playerLeave', player.localSeat, message);
    if (player.localSeat === OWN_SEAT) {
      table.seating.removeAll();
      table.room.startBy = 0;
      this.arrivals.clear();
    } else table.seating.remove(player);
  }
}

export const tableController = new TableController();
