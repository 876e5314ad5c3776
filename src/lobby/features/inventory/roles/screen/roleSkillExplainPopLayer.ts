/*
 * Fills the dialog that explains one skill. The opener calls setSkillExplainData, which keeps the
 * place and writes the texts; a later setRoleSkillBonus event redraws the payout for that same
 * place.
 */
import { component, fields, frameAt, Label, Node, RichText, Sprite } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Closable } from '#framework/views/closable';
import { payoutText, type SkillPlace, skillAt } from './skillTexts';

/** What a skill does, and what it has paid out today. */
@activeUIEmit
@component('roleSkillExplainPopLayer')
export class roleSkillExplainPopLayer extends fields(Closable, {
  icon: Sprite,
  skillName: Label,
  level: Label,
  payout: Node,
  resultBonus: RichText,
  des: RichText,
  tip: RichText,
}) {
  /**
   * Unset until the first setSkillExplainData, though the bonus event may come earlier.
   */
  private place?: SkillPlace;

  setSkillExplainData(place: SkillPlace): void {
    // The place must name an existing skill, as a missing one would throw here. A skill without
    // des or tip clears the label, so no text of an earlier skill stays.
    const { iconPath, name, lv, des = '', tip = '' } = skillAt(place);
    this.place = place;
    this.icon.frame = frameAt(`hall:${iconPath}`);
    this.skillName.text = name;
    this.level.text = `等级:${lv}(满级)`;
    this.des.text = des;
    this.tip.text = tip;
    this.showPayout();
  }

  override hears() {
    return { setRoleSkillBonus: (): void => this.showPayout() };
  }

  /**
   * The whole plate hides when there is no place yet or the skill has no resultBonusMax.
   */
  private showPayout(): void {
    const text = this.place ? payoutText(this.place) : '';
    this.payout.active = !!text;
    this.resultBonus.text = text;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    roleSkillExplainPopLayer: roleSkillExplainPopLayer;
  }
}
