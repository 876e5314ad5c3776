import { ControllerChannel } from '#framework/events/controllerChannel';
import type { EventArgs } from '#framework/events/events';
import { RoomData, type RoomEvent, RoomManager } from '#session/rooms/index';
import type { RoomEventKey, RoomEventNumber } from '#session/rooms/roomCodes';

/** What the lobby's and the tables' room controller have in common. */
export abstract class RoomChannel<M extends EventArgs> extends ControllerChannel<M> {
  protected get rooms(): RoomManager {
    return RoomManager.getInstance();
  }

  clearHandleMsg(): void {
    super.clear();
  }

  override clear(): void {}

  /** Whether the player came back to a seat that was still his. */
  isReconncet(): boolean {
    return !!RoomData.getRoomJoinData().is_connect;
  }

  leaveRoom(): void {
    if (!this.isJoining('leaveRoom')) this.rooms.leaveRoom();
  }

  /** Neither a room nor a table can be left in the middle of a join. */
  protected isJoining(what: string): boolean {
    const isJoining = this.rooms.checkIsJoinRoomIng();
    if (isJoining) console.log(`${this.className} ${what}: a join is under way`);
    return isJoining;
  }

  protected hearRooms(events: Partial<Record<RoomEventNumber, (event: RoomEvent) => void>>): void {
    this.rooms.addEventListener(this.className);
    for (const [number, hear] of Object.entries(events))
      this.rooms.onNew(`${this.className}${number}` as RoomEventKey, hear, this);
  }
}
