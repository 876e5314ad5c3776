import { type ComponentClass, calls, type Handler, Layout, type NodeProps, part } from '#engine';
import { Button, Dialog, fading, Icon, Piece, RoundButton, ScrollBox, Text, withTap } from '#kit';
import type { recordLayerBR } from './recordLayerBR';
import type { BoxRoomRecordRow } from './recordNodeBR';
import { columns, Game, LEFT, LINE, left, RIGHT, score, WIDTH } from './ScoreColumns';
import { LOSS } from './scores';

const HEAD = 110;

/** Children below each other; the node is as high as they are. */
const Stack = ({ spacing = 0, ...props }: NodeProps & { spacing?: number }) => (
  <node
    size={[WIDTH, 0]}
    {...props}
    with={[part(Layout, { type: 'column', resize: 'container', spacingY: spacing })]}
  />
);

interface Props {
  view: ComponentClass;
  /** The class of a row, and of each game in it. */
  row: ComponentClass;
  game: ComponentClass;
  /** On the button that unfolds a row. */
  arrows?: NodeProps['children'];
  /** Below the games. */
  sums?: NodeProps['children'];
  /** The row's method for a tap beside that button. */
  onTap?: Handler;
}

const Record = ({ row, game, arrows, sums, onTap }: Omit<Props, 'view'>) => (
  <Stack name="PrefabItem" component={row}>
    <Piece art="cell" name="summary" size={[WIDTH, HEAD]} {...(onTap && withTap({ on: onTap }))}>
      <Piece art="panel-dark" size={[44, 40]} at={[LEFT + 20, 24]}>
        <Text name="LabelID" style="light" bold fontSize={20} size={[36, 28]} />
      </Piece>
      <Text name="LabelRoomid" style="strong" fontSize={22} {...left} at={[LEFT + 56, 25]} />
      <Text name="LabelTime" style="quiet" fontSize={20} {...left} at={[LEFT, -22]} />
      <Text name="LabelRound" style="quiet" fontSize={20} {...left} at={[LEFT + 188, -22]} />
      {columns.map((x, i) => (
        <node name={`PlayerArr${i + 1}`} at={[x, 0]}>
          <Text name="Label_Name" style="quiet" size={[score.size[0], 30]} at={[0, 24]} />
          <Text name="Label_Score" {...score} at={[0, -18]} />
        </node>
      ))}
      <Button
        name="btnDetail"
        text="详情"
        size={[128, 64]}
        on={calls<BoxRoomRecordRow>('onBtnDetail')}
        at={[RIGHT, 0]}
      >
        {arrows}
      </Button>
    </Piece>
    <Stack name="Detail" active={false}>
      <Stack name="Content" />
      {sums}
    </Stack>
    <node name="templates" active={false}>
      <Game view={game} />
      <Text name="WinFnt" style="amount" />
      <Text name="LostFnt" style="strong" color={LOSS} />
    </node>
  </Stack>
);

/** Shows whether the row is folded up or down. */
export const Arrows = () => (
  <>
    <Icon icon="back" name="BtnUp" width={28} angle={-90} at={[40, 2]} />
    <Icon icon="back" name="BtnDown" width={28} angle={90} at={[40, 2]} />
  </>
);

export const Sums = () => (
  <node size={[WIDTH, LINE]}>
    <Text style="strong" text="合计" {...left} at={[LEFT + 44, 0]} />
    {columns.map((x, i) => (
      <Text name={`ResultArr${i + 1}`} {...score} at={[x, 0]} />
    ))}
  </node>
);

export const BoxRoomRecords = ({ view, ...rows }: Props) => (
  <Dialog
    panel="Sprite_BG"
    size={[1000, 620]}
    name="recordLayerBR"
    component={view}
    binds={{ Layout: 'content' }}
    title="亲友房战绩"
  >
    <RoundButton
      name="BtnLeft"
      icon="back"
      width={60}
      on={calls<recordLayerBR>('onBtnLeft')}
      at={[-164, 222]}
    />
    <Piece art="cell" size={[240, 60]} at={[0, 222]}>
      <Text name="LabelDate" style="heading" fontSize={28} />
    </Piece>
    <RoundButton
      name="BtnRight"
      icon="back"
      width={60}
      scale={[-1, 1]}
      on={calls<recordLayerBR>('onBtnRight')}
      at={[164, 222]}
    />
    <ScrollBox name="records" size={[WIDTH, 4 * HEAD + 30]} at={[0, -54]} with={[fading]} />
    <Text
      name="LabelTips"
      style="quiet"
      fontSize={24}
      text="您现在还没有战绩，快去亲友房来一局吧~"
      at={[0, -86]}
      active={false}
    >
      <Icon icon="friends" width={112} at={[0, 96]} />
    </Text>
    <node name="templates" active={false}>
      <Record {...rows} />
    </node>
  </Dialog>
);
