import { showMessage } from '#lobby/base/boxes/openBoxes';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { daJiangSaiServerController } from '#lobby/features/contests/index';

const { PZBY, VQSK, Zelofish } = GameIDList;

/** The server says that the old fishing game is closing: it can still be played, or not any more. */
const Closing = { playable: 1, closed: 2 } as const;

/** What the grid does for certain games alone. */
export const hallGameInfoPresenter = {
  /** The games have been drawn. */
  checkNormalGameUI(): void {
    if (HallData.getHasLoaclGame(VQSK)) daJiangSaiServerController.reqDaJiangSai();
  },

  /** Whether the game has something to say before it opens; `open` then opens it in spite of that. */
  checkGameUpdate(gameId: number, open: () => void): boolean {
    return gameId === PZBY && this.chcekPzbyUpdate(open);
  },

  /** Sends the players of the old fishing game to the new one. */
  chcekPzbyUpdate(open: () => void): boolean {
    const state = HallData.getPzbyUpdareInfo();
    const isClosing = state === Closing.playable || state === Closing.closed;
    if (!isClosing || !HallData.getHasLoaclGame(Zelofish)) return false;
    showMessage(
      'Kavofish入口即将进行关闭，捕鱼用户均已迁移至“Zelofish”，请前往“Zelofish”开始游戏！',
      () => lobbyToolUtil.jumpOtherLayer({ gameid: Zelofish }),
      () => state === Closing.playable && open(),
      { btnOkText: '立即前往' },
    );
    return true;
  },
};
