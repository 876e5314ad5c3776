/*
 * Lays out the detail dialog of a product: picture on the left, texts, amount or account, total
 * and buttons on the right. One function builds it for both variants, which differ here in
 * `limitInk` alone. The nodes bear the names of the fields that `ExchangeProductInfo` declares, so
 * a name changed here must change there too. Parts that depend on the product start hidden, and
 * the view turns them on.
 */
import { calls, type Handler, Mask, part, RichText, Sprite } from '#engine';
import { Button, Dialog, Input, Piece, Row, ScrollBox, Text, withTap } from '#kit';
import { moving } from '#lobby/base/offer/motion';
import { plain, skinned, type Variant } from '../variants';
import { ExchangeProductInfo } from './exchangeProductInfo';

/** Where the column of texts begins. */
const LEFT = -70;

/**
 * The rays turn inside the mask, while the picture of the product floats outside it and so isn't
 * cut off. At 460 wide the rays reach 230 from the centre whatever the angle, and a corner of the
 * 316 mask lies about 223 away, so turning leaves no corner bare. The picture node is empty until
 * the view fills it.
 */
const Showcase = () => (
  <Piece art="cell-on" size={[330, 330]} at={[-268, 34]}>
    <node size={[316, 316]} with={[part(Mask)]}>
      <node with={moving('turn')}>
        <Piece art="rays" size={[460, 460]} />
      </node>
    </node>
    <node name="Sprite_ProductInfo_Pic" with={moving('float')} />
  </Piece>
);

const Step = ({ name, text, on, x }: { name: string; text: string; on: Handler; x: number }) => (
  <Piece art="btn-round" {...withTap({ on }, { name, size: [68, 68], at: [x, 0] })}>
    <Text style="title" outline="" fontSize={44} text={text} at={[0, 3]} />
  </Piece>
);

const Stepper = () => (
  <node name="Node_srBG" at={[LEFT, -28]} active={false}>
    <Text style="strong" text="购买数量:" anchor={[0, 0.5]} />
    <Step name="Button_less" text="−" on={calls<ExchangeProductInfo>('onBtnDel')} x={172} />
    <Piece art="input" size={[130, 64]} at={[282, 0]}>
      <Text name="Label_nowNum" style="strong" fontSize={32} size={[100, 44]} />
    </Piece>
    <Step name="Button_add" text="+" on={calls<ExchangeProductInfo>('onBtnAdd')} x={392} />
  </node>
);

/**
 * Takes the same place as `Stepper`. Both start hidden and the view shows one of them, by whether
 * the product is credited to an account.
 */
const Account = () => (
  <node name="Node_editBG" at={[LEFT, -28]} active={false}>
    <Text style="strong" text="充值账号:" anchor={[0, 0.5]} />
    <Input name="EditID" placeholder="请输入账号" maxLength={30} size={[360, 64]} at={[318, 0]} />
  </node>
);

/**
 * The wide texts are placed by their centre, so half their width is added to `LEFT`: -70 + 250 =
 * 180, and a width of 500 then runs from -70 to 430. Change the width and the 250 has to follow.
 */
const detail = ({ limitInk }: Variant) => (
  <Dialog
    name="ExchangeProductInfo"
    title="奖品详情"
    size={[960, 560]}
    with={[part(ExchangeProductInfo, { limitInk })]}
  >
    <Showcase />
    <Text name="Label_all" style="quiet" fontSize={24} at={[-268, -162]} />
    <RichText name="RichText_limitTips" fontSize={24} bold at={[-268, -202]} />
    <Text name="Label_name" style="heading" align="left" size={[500, 48]} at={[LEFT + 250, 176]} />
    <ScrollBox size={[500, 120]} at={[LEFT + 250, 84]}>
      <Text name="Label_desc" style="quiet" fontSize={24} align="left" overflow="wrap" size={[500, 0]} />
    </ScrollBox>
    <Stepper />
    <Account />
    <Row spacing={14} anchor={[0, 0.5]} at={[LEFT, -104]}>
      <Text style="strong" text="合计:" />
      <Sprite name="Spite_icon" size={[52, 52]} />
      <Text name="Label_price" style="amount" fontSize={40} />
    </Row>
    <Row spacing={20} at={[LEFT + 250, -196]}>
      <Button
        name="Button_goAli"
        text="去使用"
        on={calls<ExchangeProductInfo>('onBtnGo')}
        size={[210, 80]}
        active={false}
      />
      <Button name="btnBuy" kind="gold" text="购买" on={calls<ExchangeProductInfo>('onBtnBuy')} />
    </Row>
  </Dialog>
);

export default detail(plain);
export const withSkin = detail(skinned);
