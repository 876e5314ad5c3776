import { lobbyAwardController } from '../requests/lobbyAwardController';
import { hideWaiting } from '../scene/notices';
import { enter, entries } from './entries';

/** Has the server tell, as "respSkFeedbackRed", whether the customer service has answered. */
export const askForAnswers = (): void =>
  lobbyAwardController.onReqLobbyAward({ reqFeedbackRed: 1, source: 2 }, 7832);

export const hasAnswer = ({ flag, info }: { flag: number; info: number }): boolean =>
  flag === 0 && info === 1;

export function enterService(isAnswered: boolean): void {
  enter(entries.service)
    ?.callFun('showRead', isAnswered)
    .cb(() => hideWaiting());
}
