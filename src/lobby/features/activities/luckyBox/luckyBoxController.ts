import { GameConfig } from '#framework/config/gameConfig';
import * as read from '#framework/format/read';
import { ActivityClient, sessionText } from '#lobby/base/requests/activityClient';
import type { OnReply } from '#lobby/base/requests/answers';
import { UserData } from '#session/userData';
import { visitState } from '#session/visit';
import { type Box, type BoxPage, BoxState, readBox, readPage } from './box';

const path = (operation: string): string => `202303/skluckybox/${operation}`;
const player = () => ({ numid: UserData.numid, ssid: sessionText(), areaid: GameConfig.areaid });

/** A box that can be opened as often as the player likes, and bought once. */
class LuckyBoxController extends ActivityClient<{ isShowBtn: [code: number]; infoData: [page: BoxPage] }> {
  readonly className = 'LuckyBoxController';
  protected override readonly service = 'activitySeries';
  /** `page` is missing until the service has answered. */
  readonly known = visitState((): { page?: BoxPage } => ({}));

  getActivePageShow(): void {
    this.ask(path('show'), player(), read.later, ({ code }) => this.HandleMsg('isShowBtn', code));
  }

  getActivePageInfo(answer: OnReply<BoxPage>): void {
    this.ask(path('info'), player(), readPage, reply => {
      if (reply.code === 0 && reply.data) this.keep(reply.data);
      answer(reply.code, reply.data, reply);
    });
  }

  /** Draws a new box in place of the open one. */
  getActiveShakenfo(answer: OnReply<Box>): void {
    this.claim(path('lottery'), player(), readBox, reply => {
      const { code, data: box } = reply;
      const { page } = this.known;
      if (code === 0 && box && page) this.keep({ ...page, state: BoxState.open, box });
      answer(code, box, reply);
    });
  }

  private keep(page: BoxPage): void {
    this.known.page = page;
    this.HandleMsg('infoData', page);
  }
}

export const luckyBoxController = new LuckyBoxController();
