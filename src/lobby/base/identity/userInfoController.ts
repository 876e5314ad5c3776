import { GameConfig } from '#framework/config/gameConfig';
import * as read from '#framework/format/read';
import { Hall } from '#framework/hall';
import { urlEncode } from '#framework/http/urls';
import { UserData } from '#session/userData';
import { visitState } from '#session/visit';
import { RENAME_CARD } from '../props/catalogue/normalProps';
import { ActivityClient, type Answer, sessionText } from '../requests/activityClient';

/** 1 as long as the next change is the player's first, which is free. */
export const readFirstChange = read.record({ first: read.number });
type FirstChange = read.Read<typeof readFirstChange>;

type NameMessages = {
  isfirstChangeName: [data: FirstChange];
  changeName: [nickname: string];
  /** Without a text when the service can't be reached. */
  errMsg: [message?: string];
};

/** The name for which an answer is awaited. */
const wish = visitState(() => ({ name: '' }));

/** Changes the nickname. Whether that takes a card is up to the server. */
class UserInfoController extends ActivityClient<NameMessages> {
  readonly className = 'UserInfoController';
  protected override readonly service = 'operations';

  reqIsFirstChangeName(): void {
    const fields = { ssid: sessionText(), gameid: GameConfig.lobbyid };
    const tell: Answer<FirstChange> = ({ code, data }) => {
      if (code === 0 && data) this.HandleMsg('isfirstChangeName', data);
    };
    this.ask('user/updatenicknamebefore', fields, readFirstChange, tell);
  }

  reqChangeName(nickname: string, gameid = GameConfig.lobbyid): void {
    // The first would take its card, and the name back, when the service hears of it after the second.
    if (wish.name && wish.name !== nickname)
      return void this.HandleMsg('errMsg', `正在更换昵称为“${wish.name}”，请稍后再试`);
    wish.name = nickname;
    const player = { ssid: sessionText(), numid: UserData.numid };
    const fields = { ...player, nickname: urlEncode(nickname), gameid };
    const take: Answer = reply => {
      wish.name = '';
      if (reply.code !== 0) return this.HandleMsg('errMsg', reply.message);
      UserData.nickname = nickname;
      this.HandleMsg('changeName', nickname);
    };
    this.claim('user/updatenickname', fields, read.later, take);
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
