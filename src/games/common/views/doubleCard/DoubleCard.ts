import { Component, component, fields, Label } from '#engine';
import { getSceneName } from '#framework/bundles/sceneMemory';
import { shortAmount } from '#framework/format/amounts';
import { Hall } from '#framework/hall';
import { showNotice } from '#games/common/model/boxes';
import { UserData } from '#session/userData';

const owned = (propId: number): number => UserData.getPropInfo(propId)?.count ?? 0;

/** The button that offers a double card between two hands. */
@component('DoubleCard')
export class DoubleCard extends fields(Component, { Label_num: Label }) {
  /** It stays hidden from a player who has no card. */
  show(mayOffer: boolean): void {
    const count = mayOffer ? owned(Hall.PropConfig.propCardWin) : 0;
    this.node.active = count > 0;
    this.Label_num.text = `x${count}`;
  }
}

/** Asks whether to double the next win, unless a card is at work already. */
export function askToUseDoubleCard(beforeAsking?: () => void): void {
  const { propCardWin, propBufWin } = Hall.PropConfig;
  if (owned(propBufWin) > 0) {
    showNotice('一次最多使用一张翻倍卡，您有在使用中的翻倍卡，请翻倍后再使用。');
    return;
  }
  beforeAsking?.();
  const table = getSceneName();
  const limit = shortAmount(Hall.HallData.getDoublePropMax());
  showNotice(`是否使用翻倍卡?下一局游戏赢得的金币将翻倍，逃跑、抄底不生效，翻倍上限${limit}金币`, {
    ok() {
      if (getSceneName() === table) Hall.lobbyPropController.reqNewUseProps(propCardWin, propCardWin);
    },
  });
}
