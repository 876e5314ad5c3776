import { Component, component, fields, Label, Node } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { playEffect, SoundConfig } from '../../model/SoundConfig';
import { TableData } from '../../model/table/TableData';

const RULE_MARGIN = 28;

/** A private room's number, round and rules, and the notice of an open vote. */
@activeUIEmit
@component('BoxRoomInfo_42038')
export class BoxRoomInfo extends fields(Component, {
  labelRoomid: Label,
  labelRound: Label,
  labelRule: Label,
  nodeRule: Node,
  nodeVote: Node,
  fold: Node,
}) {
  hears() {
    return {
      gameConfig: (): void => this.showRoom(),
      updateRoundInfo: (): void => this.showRound(),
      setVoteInfo: (isOpen: boolean): void => {
        this.nodeVote.active = isOpen;
      },
    };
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
    this.labelRound.text = `局数：${nCurRound}/${nMaxRound}`;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    boxRoomInfo_42038: BoxRoomInfo;
  }
}
