import { component, fields, Node } from '#engine';
import { ViewBase } from '#framework/views/viewBase';
import { HallData } from '#lobby/base/data/hallData';

/** Tells what an update has changed. */
@component('UpdateNotice')
export class UpdateNotice extends fields(ViewBase, { ZW_Img_MergeRoom: Node, ZW_Img_Rule: Node }) {
  override onEnable(): void {
    const isMerged = !!HallData.getLobbyUserAwardInfo().isMergeRoom;
    this.ZW_Img_MergeRoom.active = isMerged;
    this.ZW_Img_Rule.active = !isMerged;
  }
}
