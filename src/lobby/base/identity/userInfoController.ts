import { GameConfig } from '#framework/config/gameConfig';
import { ControllerChannel } from '#framework/events/controllerChannel';
import * as read from '#framework/format/read';
import { Hall } from '#framework/hall';
import { urlEncode } from '#framework/http/urls';
import { UserData } from '#session/userData';
import { inThisVisit } from '#session/visit';
import { RENAME_CARD } from '../props/catalogue/normalProps';
import { sessionText } from '../requests/activityClient';
import { operations } from './operations';

/** 1 as long as the next change is the player's first, which is free. */
export const readFirstChange = read.record({ first: read.number });

type NameMessages = {
  isfirstChangeName: [data: read.Read<typeof readFirstChange>];
  changeName: [nickname: string];
  /** Without a text when the service can't be reached. */
  errMsg: [message?: string];
};

/** Changes the nickname. Whether that takes a card is up to the server. */
class UserInfoController extends ControllerChannel<NameMessages> {
  readonly className = 'UserInfoController';

  init(): void {
    this.clear();
  }

  reqIsFirstChangeName(): void {
    const fields = { ssid: sessionText(), gameid: GameConfig.lobbyid };
    operations.get('user/updatenicknamebefore', fields, readFirstChange, reply => {
      if (reply.code === 0 && reply.data) this.HandleMsg('isfirstChangeName', reply.data);
    });
  }

  reqChangeName(nickname: string, gameid = GameConfig.lobbyid): void {
    const player = { ssid: sessionText(), numid: UserData.numid };
    const fields = { ...player, nickname: urlEncode(nickname), gameid };
    operations.post(
      'user/updatenickname',
      fields,
      read.later,
      inThisVisit(reply => {
        if (reply.code !== 0) return this.HandleMsg('errMsg', reply.message);
        UserData.nickname = nickname;
        this.HandleMsg('changeName', nickname);
      }),
    );
  }

  getChangeNameCardNum(): number {
    return UserData.getPropInfo(RENAME_CARD)?.count ?? 0;
  }
}

export const userInfoController = new UserInfoController();

declare module '#framework/hall' {
  interface HallServices {
    userInfoController: UserInfoController;
  }
}

Hall.add('userInfoController', userInfoController);
