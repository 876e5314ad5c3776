import {
  calls,
  Edges,
  type Handler,
  moves,
  type NodeProps,
  type Puppet,
  part,
  Skeleton,
  Sprite,
  Button as Tap,
} from '#engine';
import { DoubleCardButton } from '#games/common/views/doubleCard/index';
import { art, Badge, Icon, Piece, RedDot, Text } from '#kit';
import { SideButtons } from './SideButtons';

const ART = '42038:res/texture/buttons/';

const STEP = 84;

interface ToolProps extends NodeProps {
  /** From the right. */
  place: number;
  icon?: string;
  text: string;
  on: Handler;
}

const Tool = ({ place, icon, text, on, children, ...props }: ToolProps) => (
  <node size={[STEP, STEP]} at={[-STEP * place, 0]} active={false} with={[part(Tap, { on })]} {...props}>
    <Piece art="btn-round" size={[70, 70]} />
    {icon ? <Sprite src={icon} size={[46, 46]} at={[0, 5]} /> : null}
    {children}
    <Text style="scene" fontSize={20} text={text} at={[0, -31]} />
  </node>
);

const deck = { art: `${ART}cut-deck`, scale: 0.26 };

/** The upper half of a pack slides off the lower, over and over. */
const cutting: Puppet = {
  animations: {
    animation: {
      seconds: 1.6,
      layers: [deck, { ...deck, at: [3, 10], move: [moves.wave('x', -4, 4, 1600), moves.bob(3, 1600)] }],
    },
  },
};

const CutButton = () => (
  <Tool name="qieCardBtn" place={1} text="切牌" on={calls<SideButtons>('onQieCardBtnCB')}>
    <Skeleton name="spineQieCard" puppet={cutting} startAnimation="animation" />
    <Badge name="qieCardTipSpr" text="免费" at={[0, 54]} />
    <Piece name="qieCardCostNode" art="panel-dark" size={[96, 40]} at={[0, 58]}>
      <Icon icon="coin" width={26} at={[-29, 0]} />
      <Text name="qieCardCost" style="number" fontSize={20} size={[56, 30]} at={[13, 0]} />
    </Piece>
  </Tool>
);

export const SideGroup = () => (
  <node
    name="btnLayer"
    component={SideButtons}
    size={[STEP, STEP]}
    with={[part(Edges, { right: 3, bottom: 231, keepSafe: true })]}
  >
    <Tool
      name="talkBtn"
      place={0}
      icon={art('icon-chat')}
      text="聊天"
      on={calls<SideButtons>('onBtnTalkLayer')}
    >
      <RedDot name="Sprite_red" at={[24, 24]} />
    </Tool>
    <Tool
      name="sortCardNode"
      place={1}
      icon={`${ART}icon-sort`}
      text="排序"
      on={calls<SideButtons>('onSortHandCards')}
    />
    <Tool
      name="liPaiBtn"
      place={2}
      icon={`${ART}icon-arrange`}
      text="理牌"
      on={calls<SideButtons>('onLiPaiCB')}
    />
    <Tool
      name="huiFuBtn"
      place={2}
      icon={`${ART}icon-restore`}
      text="恢复"
      on={calls<SideButtons>('onHuiFuCB')}
    />
    <CutButton />
    <DoubleCardButton at={[-200, 2]} />
  </node>
);
