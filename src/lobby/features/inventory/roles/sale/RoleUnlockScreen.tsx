/*
 * Lays out the unlock dialog: the figure on the left, and on the right the name, two skills, the
 * question with the price, and the button. The texts that depend on the role or its offer start
 * empty, and `roleUnlockPopLayer` fills them. The sale tip is a node of its own at the button's
 * position, so the seal and the days left flank the button and vanish together when there is no
 * sale.
 */
import { calls, RichText } from '#engine';
import { Button, Dialog, Piece, Row, Text } from '#kit';
import { Quality, RoleStage } from '../RolePieces';
import { DiscountSeal } from './DiscountSeal';
import { roleUnlockPopLayer } from './roleUnlockPopLayer';

/**
 * The text wraps at 484, which leaves 18 free on either side of the cell.
 */
const SkillLine = ({ name, y }: { name: string; y: number }) => (
  <Piece art="cell" size={[520, 108]} at={[0, y]}>
    <RichText name={name} fontSize={22} align="left" overflow="wrap" size={[484, 0]} at={[0, 1]} />
  </Piece>
);

export default (
  <Dialog name="roleUnlockPopLayer" component={roleUnlockPopLayer} title="解锁角色" size={[1000, 600]}>
    <RoleStage scale={0.7} at={[-276, 0]} />
    <node at={[200, 0]}>
      <Row spacing={16} size={[512, 56]} at={[0, 214]}>
        <Text name="roleName" style="heading" fontSize={42} />
        <Quality />
        <Text name="level" style="amount" />
      </Row>
      <Text style="strong" text="角色技能" anchor={[0, 0.5]} at={[-256, 160]} />
      <SkillLine name="skill1" y={82} />
      <SkillLine name="skill2" y={-32} />
      <RichText name="question" bold fontSize={28} overflow="shrink" size={[520, 44]} at={[0, -126]} />
      <Button
        name="unlockNowBtn"
        kind="gold"
        text="马上解锁"
        size={[290, 88]}
        on={calls<roleUnlockPopLayer>('unlockNowBtn')}
        at={[0, -214]}
      />
      <node name="saleTip" at={[0, -214]}>
        <DiscountSeal at={[-168, 14]} />
        <Text name="days" style="amount" fontSize={24} at={[208, 0]} />
      </node>
    </node>
  </Dialog>
);
