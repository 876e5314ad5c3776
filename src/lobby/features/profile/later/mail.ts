import { GameConfig } from '#framework/config/gameConfig';
import { ControllerChannel } from '#framework/events/controllerChannel';
import * as read from '#framework/format/read';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { takeOtherReplies } from '#lobby/base/requests/replies';

/** The mails of the lobby: ordinary ones, those of the prize exchange, and those of the likes. */
export const normalMailType = '1,2,5';

const MAIL = 5025;
const Command = { fetch: 1, count: 2 } as const;

/** The player's mailbox: so far it only counts the mails that he has not read. */
class MailController extends ControllerChannel<{ [point: `redPoint${string}`]: [count: number] }> {
  readonly className = 'MailController';

  init(): void {
    this.clear();
  }

  /** Has the server deliver new mails, and counts them then. */
  getXiTongMail(): void {
    this.ask(Command.fetch);
  }

  getRedPoint(): void {
    this.ask(Command.count);
  }

  /** Gets the script replies that the lobby itself doesn't know, as [name, payload]. */
  onCallBack([name, payload = '']: string[]): void {
    if (name === 'MAIL_GETXTMAIL') this.getRedPoint();
    if (name === 'MAIL_REDPOINT') this.HandleMsg(`redPoint${normalMailType}`, countIn(payload));
  }

  private ask(cmdid: number): void {
    const { gameid: lobbygameid, lobby_old_id } = GameConfig;
    const parameters = { cmdid, mailSubtype: normalMailType, forJson: 1, lobbygameid };
    lobbyAwardController.onReqLobbyAward(parameters, MAIL, lobby_old_id);
  }
}

function countIn(payload: string): number {
  try {
    return read.number(JSON.parse(payload.replaceAll('[[]]', '')).count);
  } catch {
    return 0;
  }
}

export const mailController = new MailController();

takeOtherReplies(reply => mailController.onCallBack(reply));
