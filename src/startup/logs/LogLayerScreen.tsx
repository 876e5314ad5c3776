import { calls, Edges, type Handler, List, Mask, type NodeProps, part } from '#engine';
import { Button, fill, Icon, Input, Page, Piece, Row, Text, withTap } from '#kit';
import { LogLayer } from './logLayer';

interface PlateProps extends NodeProps {
  on: Handler;
}

/** A small dark button that may lie over any scene. */
const Plate = ({ on, children, ...props }: PlateProps) => (
  <Piece art="panel-dark" size={[92, 64]} opacity={215} {...withTap({ on }, props)}>
    {children}
  </Piece>
);

const runList = {
  contentName: 'bgTextNode_history',
  render: calls<LogLayer>('fillRun'),
  onTap: calls<LogLayer>('onSelectHis'),
  spacingY: 4,
  padding: 8,
};

const tool: [number, number] = [132, 64];

export default (
  <node name="logLayer" component={LogLayer} with={[fill]}>
    <node name="tools" size={[190, 64]} with={[part(Edges, { left: 250, top: 24, keepSafe: true })]}>
      <Plate on={calls<LogLayer>('onBtnShowLog')} at={[-48, 0]}>
        <Text style="light" bold text="日志" at={[0, 14]} />
        <Text name="Button_DC" style="light" fontSize={20} text="DC：0" size={[84, 26]} at={[0, -15]} />
      </Plate>
      <Plate on={calls<LogLayer>('onBtnShowHotLayer')} at={[48, 0]}>
        <Text name="Label_nowHot" style="link" fontSize={20} size={[84, 26]} />
      </Plate>
    </node>
    <Page name="bgNode" title="日志" active={false}>
      <node name="filters" size={[820, 112]} with={[part(Edges, { right: 24, top: 0, keepSafe: true })]}>
        <Input name="EditBox_search" placeholder="请输入搜索的关键词" size={[390, 64]} at={[65, 0]} />
        <Button text="搜索" size={tool} on={calls<LogLayer>('onClickSearch')} at={[344, 0]} />
      </node>
      <Piece art="panel" name="paper" size={[1286, 538]} with={[part(Edges, { top: 116, bottom: 96 })]}>
        <List
          name="scrollView"
          contentName="bgTextNode"
          render={calls<LogLayer>('fillLine')}
          onTap={calls<LogLayer>('onShowOneContent')}
          spacingY={12}
          size={[1234, 498]}
          with={[part(Mask), part(Edges, { top: 20, bottom: 20 })]}
        >
          <node name="bgTextNode" size={[1234, 498]}>
            <Text name="content" fontSize={20} align="left" overflow="wrap" size={[1220, 26]} />
          </node>
        </List>
      </Piece>
      <Row spacing={14} size={[1282, 64]} with={[part(Edges, { bottom: 20 })]}>
        <Button text="首页" size={tool} on={calls<LogLayer>('onBtnFirstPageLog')} />
        <Button text="上一页" size={tool} on={calls<LogLayer>('onBtnLastPageLog')} />
        <node size={[110, 64]}>
          <Text name="Label_page" style="scene" size={[110, 40]} />
        </node>
        <Button text="下一页" size={tool} on={calls<LogLayer>('onBtnNextPageLog')} />
        <Button text="尾页" size={tool} on={calls<LogLayer>('onBtnEndPageLog')} />
        <node size={[40, 64]} />
        <Button text="复制当前页" size={[190, 64]} on={calls<LogLayer>('onBtnCopy')} />
        <Button text="刷新" size={tool} on={calls<LogLayer>('onBtnRefresh')} />
        <Button kind="red" text="断线重连" size={[170, 64]} on={calls<LogLayer>('onBtnNetWork')} />
      </Row>
      <node name="runs" size={[820, 112]} with={[part(Edges, { right: 24, top: 0, keepSafe: true })]}>
        <Piece
          art="input"
          name="Button_change"
          {...withTap({ on: calls<LogLayer>('onBtnChangeLog') }, { size: [250, 64], at: [-270, 0] })}
        >
          <Text name="chargeBtnContent" text="本次启动" size={[190, 34]} at={[-18, 0]} />
          <Icon icon="play" width={32} angle={-90} at={[100, 0]} />
        </Piece>
        <Piece
          art="panel-dark"
          name="scrollView_history"
          size={[270, 420]}
          at={[-270, -248]}
          active={false}
          with={[part(List, runList)]}
        >
          <node name="bgTextNode_history" size={[270, 420]}>
            <Piece art="cell" name="content_his" size={[250, 64]}>
              <Text size={[220, 34]} />
            </Piece>
          </node>
        </Piece>
      </node>
    </Page>
  </node>
);
