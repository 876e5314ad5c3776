import { calls, Edges, type Handler, type NodeProps, part, Sprite } from '#engine';
import { art, fill, Money, RoundButton, Row, Text, withTap } from '#kit';
import { exchangeArt } from '../pictures';
import type { Variant } from '../variants';
import { ExchangeButton } from './exchangeButton';
import type { ExchangeLayer } from './exchangeLayer';

const BAR = 86;

const Sign = ({ icon, text, on, ...props }: NodeProps & { icon: string; text: string; on: Handler }) => (
  <node {...withTap({ on }, { size: [122, 72], ...props })}>
    <Sprite src={icon} size={[52, 52]} at={[-32, 0]} />
    <Text style="lightStrong" fontSize={24} text={text} at={[24, 0]} />
  </node>
);

export const TopBar = ({ variant }: { variant: Variant }) => (
  <node name="topBar" with={[fill, part(ExchangeButton, { variant })]}>
    <node size={[800, BAR]} with={[part(Edges, { left: 0, top: 0, keepSafe: true })]}>
      <RoundButton name="btnBack" icon="back" on={calls<ExchangeLayer>('onBtnClose')} at={[-339, 0]} />
      <Text style="title" fontSize={40} text={variant.title} anchor={[0, 0.5]} at={[-289, 0]} />
      <node
        {...withTap(
          { on: calls<ExchangeButton>('onBtnDuiHuan') },
          { name: 'Node_coupons', size: [240, 64], at: [30, 0] },
        )}
      >
        <Money icon="ticket" label="Label_duihuanNum" width={240} />
      </node>
      <node
        {...withTap(
          { on: calls<ExchangeButton>('onBtnFuka') },
          { name: 'Node_fuka', size: [200, 64], at: [276, 0] },
        )}
      >
        <Money icon={exchangeArt('icon-fuka')} label="Label_fukaNum" width={200} />
      </node>
    </node>
    <node name="barRight" size={[520, BAR]} with={[part(Edges, { right: 0, top: 0, keepSafe: true })]}>
      <Row spacing={6} anchor={[1, 0.5]} at={[238, 0]}>
        <Sign
          name="Button_Record"
          icon={art('icon-task')}
          text="记录"
          on={calls<ExchangeButton>('onBtnExchangeRecord')}
        />
        <Sign
          name="Button_Address"
          icon={exchangeArt('goods-parcel')}
          text="地址"
          on={calls<ExchangeButton>('onBtnSetAddress')}
        />
        <Sign
          name="Button_FeedBack"
          icon={art('icon-service')}
          text="客服"
          on={calls<ExchangeButton>('onBtnExchangeFeedBack')}
        />
        <RoundButton name="btnTip" icon="help" width={64} on={calls<ExchangeButton>('onBtnTips')} />
      </Row>
    </node>
  </node>
);
