import { component, fields, Node } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { isOppo } from '#framework/util/builds';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { openFeature } from '#lobby/base/screens/openFeature';
import { RoomListView } from './roomListView';

/** The rooms in the edition that runs by default. */
@activeUIEmit
@component('roomList_DVSK')
export class roomList_DVSK extends fields(RoomListView, { resetScoreNode: Node }) {
  protected readonly tabsFrom = 2;

  override onEnable(): void {
    this.resetScoreNode.active = !isOppo();
    super.onEnable();
  }

  override updateAudition(gameId: number): void {
    super.updateAudition(gameId);
    if (isOppo()) this.auditionBtn.active = false;
  }

  protected hasGift(): boolean {
    return this.curRoomId !== GameIDList.DVDDZ;
  }

  protected openRules(): void {
    openFeature('ruleLayer').callFun('beginWith', Number(this.curRoomId)).playAnimation();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    roomList_DVSK: roomList_DVSK;
  }
}
