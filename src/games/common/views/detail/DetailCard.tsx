import { BlockInput, calls, type NodeProps, part, Sprite } from '#engine';
import { CloseButton, fill, Icon, Piece, Row, Text, withTap } from '#kit';
import { TableHead } from '../head/TableHead';
import type { PlayerDetail } from './PlayerDetail';

const WELL = 'hall:res/texture/table/talk/well';

interface FactProps extends NodeProps {
  title: string;
  width: number;
}

/** A title and its value, which is the label `name`; `at` is their left end. */
const Fact = ({ title, name, width, ...props }: FactProps) => (
  <Row anchor={[0, 0.5]} spacingX={6} {...props}>
    <Text style="quiet" text={title} />
    <Text name={name} style="strong" fontSize={24} align="left" size={[width, 34]} />
  </Row>
);

const Identity = () => (
  <node at={[0, 122]}>
    <TableHead name="headImage" width={92} at={[-222, 0]} />
    <Text name="nickName" style="heading" fontSize={30} align="left" size={[190, 42]} at={[-57, 24]} />
    <Piece art="btn-jade" size={[160, 68]} scale={0.6} at={[96, 24]}>
      <Text name="textLevel" style="number" fontSize={36} size={[124, 50]} at={[0, 2]} />
    </Piece>
    <Icon icon="coin" width={34} at={[-136, -26]} />
    <Text name="textGold" style="amount" fontSize={26} align="left" size={[156, 36]} at={[-36, -26]} />
    <Sprite src="hall:res/texture/table/hits/hit-heart" size={[32, 32]} at={[66, -26]} />
    <Fact title="魅力" name="textCharm" width={120} at={[88, -26]} />
  </node>
);

const Record = () => (
  <Sprite src={WELL} size={[552, 88]} at={[0, 14]}>
    <Fact title="胜:" name="textWinCount" width={110} at={[-254, 20]} />
    <Fact title="负:" name="textLoseCount" width={110} at={[-74, 20]} />
    <Fact title="平:" name="textEqualCount" width={110} at={[106, 20]} />
    <Fact title="胜率：" name="textWinRate" width={430} at={[-254, -19]} />
  </Sprite>
);

const Props = () => (
  <node name="propsNode" at={[0, -124]}>
    <Text style="heading" fontSize={22} text="互动道具" at={[0, 74]} />
    {[-166, 166].map(x => (
      <Sprite color="#DCC592" size={[212, 2]} at={[x, 74]} />
    ))}
    <Row name="propContent" spacingX={4} />
    <Piece
      art="cell"
      name="propsItem"
      size={[89, 110]}
      active={false}
      {...withTap({ on: calls<PlayerDetail>('onProp') })}
    >
      <Sprite name="sprPropIcon" size={[66, 66]} at={[0, 16]} />
      <Row name="txtNode" spacingX={1} at={[0, -32]}>
        <Icon icon="coin" name="sprCostIcon" width={22} />
        <Text name="txtCost" style="strong" fontSize={20} />
      </Row>
    </Piece>
  </node>
);

/** The popup's whole screen; its `component` is a `PlayerDetail`. A tap beside the card closes it. */
export const DetailCard = ({ children, ...props }: NodeProps) => (
  <node with={[fill]} {...props}>
    <node name="touch" {...withTap({ on: calls<PlayerDetail>('onCloseCB') }, { with: [fill] })} />
    <Piece art="panel" name="panel" size={[604, 408]} with={[part(BlockInput)]}>
      <Identity />
      <Record />
      <Props />
      <CloseButton on={calls<PlayerDetail>('onCloseCB')} width={60} at={[284, 186]} />
      {children}
    </Piece>
  </node>
);
