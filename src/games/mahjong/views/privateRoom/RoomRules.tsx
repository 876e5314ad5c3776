import { Component, component, fields, Node } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { hideLayer } from '#games/common/model/layers';
import { FormRow, Piece, Row, Text } from '#kit';
import type { RoomRule } from '../../model/table/room';
import { ruleGroups } from './ruleWords';

const Chip = ({ word }: { word: string }) => (
  <Piece art="tab-on" size={[word.length * 24 + 48, 50]}>
    <Text style="lightStrong" fontSize={24} text={word} at={[0, 1]} />
  </Piece>
);

const RuleRow = ({ title, words }: { title: string; words: string[] }) => (
  <FormRow text={title} size={[640, 66]}>
    <Row spacingX={12} anchor={[0, 0.5]} at={[-208, 0]}>
      {words.map(word => (
        <Chip word={word} />
      ))}
    </Row>
  </FormRow>
);

/** The rules that this room plays by. */
@activeUIEmit
@component('Record_42092')
export class RoomRules extends fields(Component, { groups: Node }) {
  override hears() {
    return { updateData: (rule: Partial<RoomRule>): void => this.updateData(rule) };
  }

  updateData(rule: Partial<RoomRule>): void {
    this.groups.destroyAllChildren();
    for (const group of ruleGroups(rule)) this.groups.addChild((<RuleRow {...group} />).build());
  }

  onBtnClose(): void {
    hideLayer('record');
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    record_42092: RoomRules;
  }
}
