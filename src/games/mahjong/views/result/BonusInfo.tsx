import { Component, calls, component, fields, Node, type NodeProps, Sprite } from '#engine';
import { colored } from '#framework/format/colored';
import { Bubble, TIP_ORANGE, TipBubble, TipText } from '#games/common/views/result/index';
import { RoundButton } from '#kit';
import { TableData2 } from '../../model/table/TableData2';
import { resultArt } from './resultArt';

const KINDS = [
  { field: 'nHeadBonus', icon: 'bonus-head', name: '头像框加成' },
  { field: 'nVipBonus', icon: 'bonus-vip', name: 'VIP加成' },
  { field: 'nRoleBonus', icon: 'bonus-skill', name: '角色技能加成' },
] as const;
const LINE = 48;

function winnersBonuses() {
  const record = TableData2.getIsBoxMode() ? undefined : TableData2.getExtraBonus();
  return KINDS.flatMap(kind => {
    const gold = record?.[kind.field]?.[TableData2.getHuSeat()];
    return gold ? { ...kind, gold } : [];
  });
}

const BonusList = ({ bonuses }: { bonuses: ReturnType<typeof winnersBonuses> }) => (
  <node size={[290, bonuses.length * LINE]}>
    {bonuses.map(({ icon, name, gold }, i) => (
      <node at={[-145, ((bonuses.length - 1) / 2 - i) * LINE]}>
        <Sprite src={resultArt(icon)} size={[42, 42]} at={[21, 0]} />
        <TipText text={`${name} ${colored(TIP_ORANGE, `+${gold}`)}`} anchor={[0, 0.5]} at={[52, 0]} />
      </node>
    ))}
  </node>
);

/** What the house has added to the winner's gold, and why. */
@component('BonusInfo_42092')
export class BonusInfo extends fields(Component, { infoBtn: Node, bubble: Bubble }) {
  updateExtraBonus(): void {
    this.infoBtn.active = winnersBonuses().length > 0;
    this.bubble.node.active = false;
  }

  onBonusInfoBtn(): void {
    if (this.bubble.node.active) this.bubble.node.active = false;
    else this.bubble.show(<BonusList bonuses={winnersBonuses()} />);
  }
}

export const BonusButton = (props: NodeProps) => (
  <node {...props} component={BonusInfo}>
    <RoundButton
      name="infoBtn"
      icon="gift"
      width={64}
      on={calls<BonusInfo>('onBonusInfoBtn')}
      active={false}
    />
    <TipBubble at={[0, 28]} />
  </node>
);
