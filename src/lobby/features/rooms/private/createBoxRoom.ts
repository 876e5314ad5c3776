import { Button, component, fields, instantiate, Node, type Touch } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Util } from '#framework/util';
import { baseUI } from '#framework/views/baseUI';
import { playClick } from '#lobby/base/data/soundConfig';

/** Makes a private table. Each game has a page with its rules. */
@activeUIEmit
@component('CreateBoxRoom')
export class CreateBoxRoom extends fields(baseUI, {
  tabs: [Button],
  /** Named like the tabs. */
  pages: [Node],
  holder: Node,
}) {
  override start(): void {
    this.showGameRule(null, '42038');
  }

  /** Every look at a page begins with the choices of the table that was made last. */
  showGameRule(touch: Touch | null, gameId: string): void {
    if (touch) playClick();
    for (const tab of this.tabs) {
      const isChosen = tab.node.name === gameId;
      tab.interactable = !isChosen;
      tab.node.find('checkmark')!.active = isChosen;
    }
    this.holder.destroyAllChildren();
    const page = instantiate(this.pages.find(({ name }) => name === gameId)!);
    this.holder.addChild(page);
  }
}

@activeUIEmit
@component('CreateBoxRoom_commonSkin')
export class CreateBoxRoom_commonSkin extends CreateBoxRoom {
  override onLoad(): void {
    super.onLoad();
    Util.adpaterWechatNodeScale(this.node.getChildByPath('AniNode/Sprite_BG'));
  }
}
