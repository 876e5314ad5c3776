import { component } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { ENUM_GAMETYPE } from '#lobby/base/data/gameInfoList';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import type { GoOn } from '../grid/gameButton';
import { GameStrip } from './gameStrip';
import { StripEntry } from './stripEntry';

/** The games that are recommended above the others. */
@activeUIEmit
@component('TopGamePage')
export class TopGamePage extends GameStrip {
  override start(): void {
    lobbyToolUtil.follow(this, { onJumpEnterGameTopBtn: (_, gameid, goOn) => this.enter(gameid, goOn) });
  }

  /** An activity or a notice sends the player to one of these games. */
  private enter(gameid: number, goOn?: GoOn): void {
    if (HallData.getGameinfoByGameid(gameid)?.type !== ENUM_GAMETYPE.EGT_SHOW_ROOM) return;
    const entries = this.layout.getComponentsInChildren(StripEntry);
    entries.find(entry => entry.gameid === gameid)?.onEnterGameBtn(this.node, goOn);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    topGamePage: TopGamePage;
  }
}
