import { GameConfig } from '#framework/config/gameConfig';
import * as read from '#framework/format/read';
import { ActivityClient } from '#lobby/base/requests/activityClient';
import type { OnReply } from '#lobby/base/requests/answers';
import { onLeaving } from '#lobby/base/visit/leaving';
import { UserData } from '#session/userData';
import { type Box, type BoxPage, BoxState, readBox, readPage } from './box';

const path = (operation: string): string => `202303/skluckybox/${operation}`;
const player = () => ({ numid: UserData.numid, areaid: GameConfig.areaid });

/** A box that can be opened as often as the player likes, and bought once. */
class LuckyBoxController extends ActivityClient<{ isShowBtn: [code: number] }> {
  readonly className = 'LuckyBoxController';
  /** Nothing until the service has answered. */
  page?: BoxPage;

  getActivePageShow(): void {
    this.ask(path('show'), player(), read.later, ({ code }) => {
      if (code === 0) this.HandleMsg('isShowBtn', code);
    });
  }

  getActivePageInfo(answer: OnReply<BoxPage>): void {
    this.ask(path('info'), player(), readPage, reply => {
      if (reply.code === 0) this.page = reply.data;
      answer(reply.code, reply.data, reply);
    });
  }

  /** Draws a new box in place of the open one. */
  getActiveShakenfo(answer: OnReply<Box>): void {
    this.post(path('lottery'), player(), readBox, reply => {
      const { code, data: box } = reply;
      if (code === 0 && box && this.page) this.page = { ...this.page, state: BoxState.open, box };
      answer(code, box, reply);
    });
  }
}

export const luckyBoxController = new LuckyBoxController();

onLeaving(() => {
  luckyBoxController.page = undefined;
});
