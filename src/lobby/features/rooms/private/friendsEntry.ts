import { UIEmit } from '#framework/uibus/uiEmit';
import { isPlatFormGW, isXiaoMi } from '#framework/util/builds';
import type { Entry } from '#lobby/base/entries/entry';
import { enter } from '#lobby/base/entries/way';

/** The private rooms, which only some builds offer. */
export const friendsEntry = {
  name: 'haoYouNode',
  text: '好友',
  icon: 'friends',
  opens(): void {
    // The lobby also looks whether he still sits at a friend's table.
    enter({ screen: 'boxRoomLayer' }).cb(() => UIEmit.emit('hall', 'checkJoinRoom'));
  },
  start: tile => tile.show(isPlatFormGW() && !isXiaoMi()),
} satisfies Entry;
