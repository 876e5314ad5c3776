import { Component, component } from '#engine';
import { pfbm } from '#framework/ui/pfbm';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { playClick } from '#lobby/base/data/soundConfig';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';

/** Recommends the game with the doubling cards. */
@component('GameZDSKLayer')
export class GameZDSKLayer extends Component {
  onBtnGoGame(): void {
    lobbyToolUtil.jumpOtherLayer({ gameid: GameIDList.SKRVD });
    this.onBtnClose();
  }

  onBtnClose(): void {
    playClick();
    pfbm.async().closeNode(this.node);
  }
}
