import { UIEmit } from '#framework/uibus/uiEmit';
import { isPlatFormGW, isTPMJWeChatMode, isXiaoMi } from '#framework/util/builds';
import { HallData } from '#lobby/base/data/hallData';
import type { Entry } from '#lobby/base/entries/entry';
import { enter, type Way } from '#lobby/base/entries/way';

/** The lobby also looks whether he still sits at a friend's table. */
export const enterFriendRooms = (event?: Way['event']): unknown =>
  enter({ screen: 'boxRoomLayer', event }).cb(() => UIEmit.emit('hall', 'checkJoinRoom'));

/** The private rooms, which only some builds offer. */
export const friendsEntry = {
  name: 'haoYouNode',
  text: '好友',
  icon: 'friends',
  opens: () => void enterFriendRooms(),
  start(tile) {
    const isOffered = isPlatFormGW() && !isXiaoMi();
    HallData.setFriendBtnVisible(isOffered || isTPMJWeChatMode());
    tile.show(isOffered);
  },
} satisfies Entry;
