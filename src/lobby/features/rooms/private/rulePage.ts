import { Component, Label, Toggle } from '#engine';
import { playClick } from '#lobby/base/data/soundConfig';
import type { RoomItem } from '#session/rooms/roomTable';
import { enterPrivateRoom, findPrivateRoom } from './enterPrivateRoom';
import { type Choices, keepChoices, type Rules, readChoices } from './rules';

/** Colours of an option's text and of its note. */
export interface OptionColors {
  chosen: [text: string, note: string];
  other: [text: string, note: string];
}

/** The rules of a game, from which a private table is made. Each group of toggles stands on the node of its name. */
export abstract class RulePage extends Component {
  protected abstract get rules(): Rules;
  protected abstract get colors(): OptionColors;

  override onEnable(): void {
    const choices = readChoices(this.rules);
    for (const [group, choice] of Object.entries(choices)) {
      const toggles = this.toggles(group);
      if (typeof choice === 'number') toggles[choice].isChecked = true;
      else for (const [i, toggle] of toggles.entries()) toggle.isChecked = choice[i];
    }
    this.refresh();
  }

  onCheckToggle({ pressed }: Toggle): void {
    if (pressed) playClick();
    this.refresh();
  }

  onBtnCreate(): void {
    playClick();
    const room = this.getRoomData();
    if (!room) return;
    const password = randomDigit();
    const rule = this.getGameRule(password);
    Object.assign(room, { password, rule, friendsType: 'creater' });
    keepChoices(this.rules, this.choices());
    enterPrivateRoom(this, room, {
      friendsType: 'creater',
      roomindex: this.joinKind(),
      rule,
      tableid: 0,
      tablepwd: password,
    });
  }

  /** The room of the chosen kind in the live table. */
  getRoomData(): RoomItem | null {
    return findPrivateRoom(this.rules.kind(this.choices()));
  }

  getGameRule(password: string): string {
    const choices = this.choices();
    return this.rules.write(choices, this.rules.kind(choices), password);
  }

  /** The kind that the join is told; the lobby knows better as soon as the player enters. */
  protected joinKind(): number {
    return 0;
  }

  protected toggles(group: string): Toggle[] {
    return this.node.find(group)?.getComponentsInChildren(Toggle) ?? [];
  }

  protected refresh(): void {
    const { chosen, other } = this.colors;
    for (const { isChecked, node } of this.node.getComponentsInChildren(Toggle)) {
      const [text, note] = isChecked ? chosen : other;
      node.find('Label')!.getComponent(Label)!.color = text;
      const second = node.find('note')?.getComponent(Label);
      if (second) second.color = note;
    }
  }

  private choices(): Choices {
    const read = readChoices(this.rules);
    for (const [group, { isMany }] of Object.entries(this.rules.groups)) {
      const checked = this.toggles(group).map(toggle => toggle.isChecked);
      if (isMany) read[group] = checked;
      else if (checked.includes(true)) read[group] = checked.indexOf(true);
    }
    return read;
  }
}

/** 0 and 9 come half as often as the others. */
const randomDigit = (): string => String(Math.round(Math.random() * 9));
