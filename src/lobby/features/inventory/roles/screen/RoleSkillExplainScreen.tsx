/*
 * Lays out the skill dialog: icon, name and level at the top, today's payout beside them, and the
 * description and tip below. The component fills the named nodes, so those names must match its
 * fields.
 */
import { calls, RichText } from '#engine';
import { Button, Dialog, Piece, Text } from '#kit';
import { SkillIcon } from '../RolePieces';
import { roleSkillExplainPopLayer } from './roleSkillExplainPopLayer';

/**
 * The payout label and amount share one piece, so roleSkillExplainPopLayer hides both by switching
 * off "payout". The button's onBtnClose is inherited, as that class declares none itself.
 */
export default (
  <Dialog
    name="roleSkillExplainPopLayer"
    component={roleSkillExplainPopLayer}
    title="技能详情"
    size={[780, 540]}
  >
    <SkillIcon scale={1.2} at={[-274, 146]} />
    <Text name="skillName" style="heading" anchor={[0, 0.5]} at={[-196, 168]} />
    <Text name="level" style="quiet" fontSize={24} anchor={[0, 0.5]} at={[-196, 122]} />
    <Piece art="cell-on" name="payout" size={[240, 100]} at={[218, 146]}>
      <Text style="quiet" text="今日已获得" at={[0, 22]} />
      <RichText name="resultBonus" bold fontSize={28} at={[0, -16]} />
    </Piece>
    <Piece art="cell" size={[680, 206]} at={[0, -32]}>
      <RichText name="des" fontSize={26} align="left" overflow="wrap" size={[632, 0]} at={[0, 46]} />
      <RichText name="tip" fontSize={22} align="left" overflow="wrap" size={[632, 0]} at={[0, -44]} />
    </Piece>
    <Button
      name="btnOk"
      kind="gold"
      text="我知道了"
      on={calls<roleSkillExplainPopLayer>('onBtnClose')}
      at={[0, -196]}
    />
  </Dialog>
);
