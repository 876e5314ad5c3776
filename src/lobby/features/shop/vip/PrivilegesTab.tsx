import { calls, type Handler, RichText } from '#engine';
import { Button, DarkPlate, Piece, Row, Text, withTap } from '#kit';
import { Stamp } from '#lobby/base/offer/index';
import { AwardPlate } from './awardPlate';
import { Lock, Pager } from './parts';
import { PrivilegeRows, ROW } from './privilegeRows';
import { VipPowerLayer } from './vipPowerLayer';

const MOST_PRIVILEGES = 10;

const PrivilegeRow = ({ row }: { row: number }) => (
  <Piece
    art="cell"
    {...withTap(
      { on: calls<VipPowerLayer>('onItemClickBtn'), data: row },
      { name: `item${row + 1}`, size: [ROW.width, ROW.height] },
    )}
  >
    <node name="contents">
      <node name="icon" at={[-162, 1]} />
      <RichText name="caption" fontSize={26} bold color="#3A2414" anchor={[0, 0.5]} at={[-114, 0]} />
      <Text name="hint" style="quiet" anchor={[0, 0.5]} at={[-114, -17]} />
    </node>
    <Lock at={[172, 1]} />
  </Piece>
);

const Slot = () => (
  <node size={[86, 110]}>
    <node name="picture" size={[72, 72]} at={[0, 16]} />
    <Text name="num" style="amount" fontSize={22} size={[86, 32]} at={[0, -38]} />
  </node>
);

const Award = ({ name, title, on, x }: { name: string; title: string; on: Handler; x: number }) => (
  <Piece
    art="cell-on"
    name={name}
    component={AwardPlate}
    binds={{ getBtn: `${name}Btn` }}
    size={[ROW.width, 176]}
    at={[x, -188]}
  >
    <Text style="heading" fontSize={26} text={title} anchor={[0, 0.5]} at={[-190, 58]} />
    <Row name="slots" alignX="center" size={[258, 110]} at={[-78, -18]}>
      <Slot />
      <Slot />
      <Slot />
    </Row>
    <Button name={`${name}Btn`} kind="gold" text="领取" on={on} size={[136, 68]} at={[122, -12]} />
    <Stamp name="taken" scale={0.86} at={[122, -2]} />
    <Lock at={[172, 56]} />
  </Piece>
);

export const PrivilegesTab = () => (
  <node name="vipPowerLayer" component={VipPowerLayer}>
    <Pager />
    <Award name="dayAward" title="每日奖励" on={calls<VipPowerLayer>('onGetDayAwardBtn')} x={-214} />
    <Award name="upAward" title="升级奖励" on={calls<VipPowerLayer>('onGetUpLvAwardBtn')} x={214} />
    <node name="privileges" component={PrivilegeRows} size={[848, 292]} at={[0, 56]}>
      {Array.from({ length: MOST_PRIVILEGES }, (_, row) => (
        <PrivilegeRow row={row} />
      ))}
      <DarkPlate name="itemTip" size={[400, 56]} active={false}>
        <Text name="itemTipLabel" style="light" />
      </DarkPlate>
    </node>
  </node>
);
