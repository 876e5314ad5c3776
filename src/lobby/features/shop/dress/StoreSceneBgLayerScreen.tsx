import { calls, Edges, part, Sprite } from '#engine';
import { art, Button, fill, Icon, Layer, Money, Pages, RoundButton, Row, Text } from '#kit';
import { FilmStrip, STRIP_HEIGHT } from './FilmStrip';
import { StoreSceneBgLayer } from './storeSceneBgLayer';

const Arrow = ({ name, way }: { name: string; way: 'left' | 'right' }) => (
  <node name={name} size={[88, 88]} with={[part(Edges, { [way]: 24, verticalCenter: 40, keepSafe: true })]}>
    <node scale={[way === 'left' ? 1 : -1, 1]}>
      <RoundButton icon="back" width={88} on={calls<StoreSceneBgLayer>('onBtnLeftOrNext')} data={way} />
    </node>
  </node>
);

export default (
  <Layer name="StoreSceneBgLayer" component={StoreSceneBgLayer} dim={1}>
    <Pages name="pageView" onTurn={calls<StoreSceneBgLayer>('onTouchBgPageView')} with={[fill]} />
    <Sprite src={art('shade-top')} with={[part(Edges, { left: 0, right: 0, top: 0 })]} />
    <node size={[240, 86]} with={[part(Edges, { left: 0, top: 0, keepSafe: true })]}>
      <RoundButton name="btnClose" icon="back" on={calls<StoreSceneBgLayer>('onBtnClose')} at={[-59, 0]} />
      <Text name="labelTitleBg" style="title" fontSize={40} anchor={[0, 0.5]} at={[-9, 0]} />
    </node>
    <Money
      name="purse"
      icon="diamond"
      label="ybLabel"
      width={200}
      with={[part(Edges, { right: 28, top: 19, keepSafe: true })]}
    />
    <Arrow name="btnLeftNode" way="left" />
    <Arrow name="btnRightNode" way="right" />
    <Row
      spacing={28}
      alignX="center"
      size={[900, 84]}
      with={[part(Edges, { bottom: STRIP_HEIGHT + 24, horizontalCenter: 0 })]}
    >
      <Button name="btnVip" on={calls<StoreSceneBgLayer>('onBtnOpenVip')} />
      <Button name="btnBuy" kind="gold" on={calls<StoreSceneBgLayer>('onBtnBuyProp')}>
        <Icon name="zuanshiBugNode" icon="diamond" width={48} at={[-74, 3]} />
      </Button>
      <Button name="btnUseProp" on={calls<StoreSceneBgLayer>('onBtnUseProp')} />
    </Row>
    <FilmStrip />
  </Layer>
);
