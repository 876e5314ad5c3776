import { GameConfig } from '#framework/config/gameConfig';
import { ControllerChannel } from '#framework/events/controllerChannel';
import { Hall } from '#framework/hall';
import { connect } from '#net/connection/Connect';
import { describeMessage } from '#net/log';
import { Processid } from '#net/messages/Processid';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { UserData } from '#session/userData';

const { ReqNewPlayerGameData, XYID } = ToolProtocol;

type GameData = ToolProtocol.RespNewPlayerGameData;

/** The games whose results count together. */
const GAMES = [42061, 42059, 42092, 42085, 42208, 42205, 42211, 42228, 42083, 42225];

type GameDataMessages = {
  /** `UserData` has it already. */
  UserGameInfo: [data: GameData];
};

/** Fetches gold, experience and results anew, as after every game, purchase and award. */
class PlayerGameDataController extends ControllerChannel<GameDataMessages> {
  readonly className = 'PlayerGameDataController';

  init(): void {
    this.clear();
    connect.on(Processid.tool, XYID.kRespNewPlayerGameData, this, this.respGameInfo, this.className);
  }

  override clear(): void {
    connect.clearByKValue(this.className);
    super.clear();
  }

  reqNewGameInfo(
    askid = 1,
    areaid = GameConfig.areaid,
    numid: number | string = UserData.numid,
    gameid = GameConfig.lobbyid,
  ): void {
    const param = `games='${GAMES}';`;
    connect.send(new ReqNewPlayerGameData({ askid, areaid, numid: Number(numid), gameid, param }));
  }

  private respGameInfo(data: GameData): void {
    console.log('获取游戏数据返回：', describeMessage(data));
    UserData.setGameInfo(data);
    this.HandleMsg('UserGameInfo', data);
  }
}

export const playerGameDataController = new PlayerGameDataController();

declare module '#framework/hall' {
  interface HallServices {
    playerGameDataController: PlayerGameDataController;
  }
}

Hall.add('playerGameDataController', playerGameDataController);
