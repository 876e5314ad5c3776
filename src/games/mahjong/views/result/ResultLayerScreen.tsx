import { calls, Skeleton, Sprite } from '#engine';
import { DoubleCardButton } from '#games/common/views/doubleCard/index';
import { rays } from '#games/common/views/result/index';
import { Button, CloseButton, fill, Layer, Row, Text, withTap } from '#kit';
import { BonusButton } from './BonusInfo';
import { Loop } from './Loop';
import { ResultLayer } from './ResultLayer';
import { LOSER_X, ResultPanel } from './ResultPanel';
import { LoserRow, WinnerCard } from './ResultRows';
import { resultArt } from './resultArt';

const Panel = () => (
  <node name="panel" component={ResultPanel}>
    <Loop layers={[{ ...rays([0, 150], 1100), opacity: 0.55 }]} />
    <Sprite src={resultArt('result-panel-win')} at={[0, -2]} />
    <Sprite src={resultArt('result-tray')} size={[992, 116]} at={[0, 131]} />
    <node name="NodeCard" at={[0, 130]} />
    <Skeleton name="title" scale={0.64} at={[0, 256]} />
    {[15, -76, -167].map((y, i) => (
      <LoserRow name={`NodePlayer_${i + 1}`} at={[LOSER_X, y]} />
    ))}
    <WinnerCard name="NodePlayer_0" at={[-276, -76]}>
      <Text
        name="Label_winRule"
        style="strong"
        fontSize={32}
        color="#733710"
        size={[270, 46]}
        align="left"
        anchor={[0, 0.5]}
        at={[-192, -95]}
      />
      <BonusButton name="bonus" at={[178, -95]} />
    </WinnerCard>
    <CloseButton at={[524, 232]} />
  </node>
);

export default (
  <node name="resultLayer" component={ResultLayer} with={[fill]}>
    <Layer name="NodeActive" dim={0.9} active={false}>
      <Panel />
      <Row name="Node_Normal" spacingX={40} at={[0, -304]}>
        <Button name="Btn_Change" text="换桌" on={calls<ResultLayer>('onBtnChangeTable')} active={false} />
        <Button
          name="Btn_Start"
          kind="gold"
          text="继续游戏"
          on={calls<ResultLayer>('onBtnStart')}
          size={[280, 84]}
          active={false}
        />
      </Row>
      <Row name="Node_BoxModeTotal" spacingX={40} at={[0, -304]} active={false}>
        <Button name="Btn_BackMain" text="返回大厅" on={calls<ResultLayer>('onBtnBackMain')} />
        <Button
          name="Btn_TotalResult"
          kind="gold"
          text="查看总分"
          on={calls<ResultLayer>('onBtnTotalResult')}
        />
      </Row>
      <DoubleCardButton at={[440, -314]} />
      <node
        name="tipsNode"
        active={false}
        {...withTap({ on: calls<ResultLayer>('onTouchTipsLayer') }, { with: [fill] })}
      />
    </Layer>
    <Skeleton name="Node_LiuJu" at={[0, 40]} active={false} />
  </node>
);
