import { calls, type NodeProps, Sprite } from '#engine';
import { DOUBLE_CARD, NO_LOSS_CARD } from '#games/common/model/payCards';
import { Icon, Piece, Row, Text, withTap } from '#kit';
import { NamePlate } from './NamePlate';
import { OwnExtras } from './OwnExtras';

const GOLD = '#FFD966';
const CAPTION = '#A9E3D3';

const Coins = ({ width, ...props }: NodeProps & { width: number }) => (
  <node name="nodeGoldBg" {...props}>
    <Icon name="playTypeIcon" icon="coin" width={26} at={[13, 0]} />
    <Text
      name="gold"
      style="number"
      color={GOLD}
      fontSize={22}
      align="left"
      anchor={[0, 0.5]}
      size={[width, 30]}
      at={[29, 0]}
    />
  </node>
);

/** One line. A plate beside its head begins under it. */
export const OtherPlate = ({ isBeside, ...props }: NodeProps & { isBeside: boolean }) => (
  <node name="plate" component={NamePlate} {...props}>
    <Piece art="panel-dark" size={isBeside ? [160, 40] : [134, 40]} at={[isBeside ? -6 : 0, 0]} />
    <Text name="nickName" style="lightStrong" fontSize={22} size={[118, 30]} at={[isBeside ? 6 : 0, 0]} />
    <Coins width={82} at={[isBeside ? -48 : -54, 0]} active={false} />
  </node>
);

export const OwnPlate = (props: NodeProps) => (
  <node name="plate" component={NamePlate} {...props}>
    <Piece art="panel-dark" size={[178, 60]} at={[1, 0]} />
    <Text name="nickName" style="lightStrong" fontSize={22} align="left" size={[132, 29]} at={[16, 14]} />
    <Coins width={84} at={[-54, -14]} />
  </node>
);

const PropIcon = ({ id, ...props }: NodeProps & { id: number }) => (
  <Sprite src={`hall:res/texture/public/Prop/img_prop_${id}`} size={[42, 42]} active={false} {...props} />
);

/** Counts from the middle of the own head. */
export const OwnExtrasParts = (props: NodeProps) => (
  <node name="ownExtras" component={OwnExtras} {...props}>
    <node
      name="chargeBtn"
      size={[64, 64]}
      at={[174, -6]}
      {...withTap({ on: calls<OwnExtras>('onBtnChargeCB') })}
    >
      <Piece art="btn-round" size={[24, 24]} at={[6, -8]}>
        <Icon icon="plus" width={18} />
      </Piece>
    </node>
    <Piece art="panel-dark" size={[54, 60]} at={[229, 0]}>
      <Text style="light" color={CAPTION} fontSize={20} text="贡献" at={[0, 14]} />
      <Text name="gong" style="number" color={GOLD} fontSize={22} text="0" size={[50, 29]} at={[0, -14]} />
    </Piece>
    <node name="prop" at={[37, 8]}>
      <Row anchor={[0, 0.5]} at={[20, 46]} spacing={2}>
        <PropIcon name="propLose" id={NO_LOSS_CARD} />
        <PropIcon name="propWin" id={DOUBLE_CARD} />
        <Piece art="panel-dark" name="auditionNode" size={[128, 40]} active={false}>
          <Icon icon="trophy" width={28} at={[-42, 0]} />
          <Text name="auditionScore" style="number" fontSize={22} size={[80, 28]} at={[16, 0]} />
        </Piece>
      </Row>
    </node>
  </node>
);
