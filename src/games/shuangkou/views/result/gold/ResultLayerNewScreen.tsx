import { BlockInput, calls, Edges, part, Skeleton, Sprite } from '#engine';
import { DoubleCardButton } from '#games/common/views/doubleCard/index';
import { Sky, TipBubble } from '#games/common/views/result/index';
import { Button, fill, Layer, Text } from '#kit';
import { SEATS } from '../../../model/table/Seating';
import { ContinueButtons } from '../../between/ContinueButtons';
import { resultArt, seatArt } from '../../tableArt';
import { FEE_X, Intro } from './Intro';
import { boardPuppet } from './puppets';
import { ResultLayerNew } from './ResultLayerNew';
import { AUDITION_X, NAME_X, RowStrip } from './RowStrip';
import { StartClock } from './StartClock';

const Heads = () => (
  <node name="titleNode" at={[0, 96]}>
    <Text style="quiet" text="昵称" at={[NAME_X + 46, 0]} />
    <Text name="base" style="quiet" text="底分" />
    <Text name="mul" style="quiet" text="倍数" />
    <Text name="score" style="quiet" text="金币" />
    <Text name="matchTitleNode" style="quiet" at={[AUDITION_X, 0]} />
  </node>
);

const Board = () => (
  <node name="board" at={[190, 0]}>
    <Skeleton name="bgAniNode" puppet={boardPuppet} />
    <Heads />
    {SEATS.map(row => (
      <RowStrip name={`itemPlayers_${row}`} isOwn={row === 0} at={[0, 40 - 74 * row]} />
    ))}
    <Sprite name="sprAbnormal" src={resultArt('stamp')} at={[0, -130]} angle={14} active={false}>
      <Text bold fontSize={34} color="#D32F27" text="牌局异常" />
    </Sprite>
  </node>
);

const Controls = () => (
  <node name="btnNode" at={[190, -310]}>
    <Button
      name="btnBack"
      text="返 回"
      size={[220, 80]}
      on={calls<ResultLayerNew>('onBackCB')}
      at={[-320, 0]}
    />
    <Sprite
      name="startClock"
      src={seatArt('clock')}
      size={[76, 76]}
      at={[-144, 0]}
      active={false}
      component={StartClock}
    >
      <Text name="txtStartTime" style="strong" fontSize={28} />
    </Sprite>
    <ContinueButtons at={[60, 0]} />
  </node>
);

export default (
  <Layer name="resultLayerNew" component={ResultLayerNew}>
    <node name="intro" with={[fill]} component={Intro}>
      <Sky />
      <Sprite name="girlNode" size={[480, 660]} at={[-450, -30]} />
      <Board />
      <node with={[part(Edges, { right: 0, keepSafe: true })]} size={[0, 0]}>
        <Text name="payTxt" style="scene" bold={false} fontSize={22} anchor={[0, 0.5]} at={[FEE_X, -260]} />
      </node>
      <Controls />
    </node>
    {/* The table's menu stays above the result, in the other corner. */}
    <DoubleCardButton with={[part(Edges, { left: 20, top: 12, keepSafe: true })]} />
    <node name="tipsNode" active={false} with={[fill, part(BlockInput)]}>
      <TipBubble name="tipBubble" />
    </node>
  </Layer>
);
