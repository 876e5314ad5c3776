import { bytesToString } from '#framework/util/byteTexts';
import { recordIn } from '#framework/util/jsonRecord';
import { MAKEUSERID } from '#framework/util/values';
import { GameProtocol } from '#net/game/GameProtocol';
import { UserData } from '#session/userData';
import { GameChannel } from './GameChannel';

export type HeadEvents = { initSelfHead: [] };

/** `userId` is made by `MAKEUSERID`. */
type KeepHead = (userId: number, headid: number, headUrl: string) => void;

/** Learns the head picture of everybody at the table. */
export class GameRoomController extends GameChannel<HeadEvents> {
  readonly className: string;

  constructor(
    gameId: string,
    private readonly keep: KeepHead,
  ) {
    super();
    this.className = `GameRoomController_${gameId}`;
  }

  protected subscribe(): void {
    this.onService(GameProtocol.XYID.kRespUserInfo, ({ areaid, numid, ext }: GameProtocol.RespUserInfo) => {
      if (!areaid || !numid) return;
      const { headid, sdheadurl } = recordIn(bytesToString(ext)) ?? {};
      if (headid == null) return;
      const userId = MAKEUSERID(areaid, numid);
      this.keep(userId, Number(headid), String(sdheadurl ?? '').replaceAll('\\', ''));
      if (userId === UserData.getSelfUserID()) this.HandleMsg('initSelfHead');
    });
  }
}
