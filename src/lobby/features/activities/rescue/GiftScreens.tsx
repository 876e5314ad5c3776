import { calls, type NodeProps, Sprite } from '#engine';
import { Dialog, Icon, Piece, Row, Text } from '#kit';
import { BuyButton, Headline, moving, Poster } from '#lobby/base/offer/index';
import { rescueArt } from './art';
import { BankruptcyInfo, BankruptLayer } from './bankruptLayer';
import { BankruptLayerEx } from './bankruptLayerEx';

const Heap = () => (
  <node>
    <node at={[0, 92]}>
      <Sprite name="arrow" src={rescueArt('arrow')} with={moving('float')} />
    </node>
    <Sprite src={rescueArt('heap')} at={[0, -62]} />
  </node>
);

const Gift = (props: NodeProps) => (
  <Poster
    {...props}
    tone="plum"
    hero={{ own: <Heap /> }}
    title="转运礼包"
    line="东山再起，一把翻盘"
    footnote="仅在破产时出现，离开房间后消失"
    help={calls<BankruptLayerEx>('onBtnInfo')}
  >
    <Row name="rate" spacing={6} at={[0, 32]}>
      <Headline name="more" tone="red" fontSize={44} text="多送" />
      <Headline name="percent" tone="red" fontSize={104} text="" />
    </Row>
    <Piece art="cell-on" size={[400, 84]} at={[0, -84]}>
      <Row spacing={12}>
        <Icon icon="coin" width={56} />
        <Text name="gold" style="amount" fontSize={46} />
      </Row>
    </Piece>
    <BuyButton />
  </Poster>
);

export const fromShop = <Gift name="bankruptcyLayout" component={BankruptLayer} />;

export const forRoom = <Gift name="bankruptLayerEx" component={BankruptLayerEx} />;

export const rules = (
  <Dialog name="bankruptcyInfo" component={BankruptcyInfo} title="礼包说明" size={[720, 340]}>
    <Text
      text="转运礼包仅在玩家破产时出现，优惠比例较高，每天限定次数触发，每次触发后有15分钟驻留时间，当退出当前房间后将自动消失，敬请留意！"
      fontSize={28}
      lineHeight={46}
      align="left"
      overflow="wrap"
      size={[600, 0]}
      at={[0, -14]}
    />
  </Dialog>
);
