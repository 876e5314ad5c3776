import { Component, component, Edges, fields, Label, Node } from '#engine';
import { GlobalData } from '#framework/config/globalData';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { playEffect, SoundConfig } from '../../model/SoundConfig';
import { TableData } from '../../model/table/TableData';

const RULE_MARGIN = 28;
/** A replay has its bar in the upper right corner, and no card counter. */
const IN_PLACE_OF_COUNTER = { right: null, left: 16, top: 88 };

/** A private room's number, round and rules, and the notice of an open vote. */
@activeUIEmit
@component('BoxRoomInfo_42038')
export class BoxRoomInfo extends fields(Component, {
  roomPlate: Edges,
  labelRoomid: Label,
  labelRound: Label,
  labelRule: Label,
  nodeRule: Node,
  nodeVote: Node,
  fold: Node,
}) {
  override hears() {
    return {
      gameConfig: (): void => this.showRoom(),
      updateRoundInfo: (): void => this.showRound(),
      setVoteInfo: (isOpen: boolean): void => {
        this.nodeVote.active = isOpen;
      },
    };
  }

  override onLoad(): void {
    if (!TableData.isFupanMode()) return;
    Object.assign(this.roomPlate, IN_PLACE_OF_COUNTER);
    this.nodeRule.x *= -1;
  }

  onBtnBoxRoomRule(): void {
    playEffect(SoundConfig.click);
    this.nodeRule.active = !this.nodeRule.active;
    this.fold.scaleY = this.nodeRule.active ? -1 : 1;
  }

  private showRoom(): void {
    this.labelRoomid.text = `房号：${TableData.getGameConfig().strBoxRoomCode ?? ''}`;
    this.labelRule.text = TableData.getRuleString();
    this.nodeRule.height = this.labelRule.node.height + RULE_MARGIN;
    // The rounds can have come before this panel.
    this.showRound();
  }

  private showRound(): void {
    const { nCurRound = 0, nMaxRound = TableData.getGameConfig().nMaxRound ?? 0 } =
      TableData.boxRecordList ?? {};
    const round = TableData.isFupanMode() ? GlobalData.fpRound : nCurRound;
    this.labelRound.text = `局数：${round}/${nMaxRound}`;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    boxRoomInfo_42038: BoxRoomInfo;
  }
}
