import { calls, RichText, Sprite } from '#engine';
import { Button, Icon, Piece, Row, Text } from '#kit';
import { moving, shopArt } from '#lobby/base/offer/index';
import { LotusDialog } from '../tasks/frames';
import { LoginLuckAward } from './loginLuckAward';
import { slipArt } from './luckySign';

const Draw = () => (
  <node at={[-250, -14]}>
    <Piece art="rays" size={[460, 460]} with={moving('turn')} />
    <Sprite name="tube" src={`hall:${slipArt('slip-tube')}`} anchor={[0.5, 0.2]} at={[-84, -176]} />
    <Sprite name="luckTipsNode" size={[150, 480]} at={[104, -120]} scale={0.4} opacity={0}>
      <Text name="fortune" bold fontSize={50} lineHeight={56} color="#B52E25" at={[0, -14]} />
    </Sprite>
  </node>
);

export default (
  <LotusDialog
    name="loginLuckAward"
    component={LoginLuckAward}
    title="每日幸运签"
    close={calls<LoginLuckAward>('onBtnGetAward')}
  >
    <Draw />
    <Piece art="cell-on" size={[440, 340]} at={[220, 70]}>
      <Text style="heading" fontSize={30} text="今日好运奖励" at={[0, 132]} />
      <Sprite src={shopArt('gold-4')} size={[220, 176]} at={[0, 14]} />
      <Text name="goldAwardNode" style="amount" fontSize={52} at={[0, -116]} />
      <Row name="vipBgNode" at={[166, 132]}>
        <Icon icon="crown" width={44} />
        <Text name="vipTextNode" style="amount" />
      </Row>
    </Piece>
    <RichText name="awardTipsNode" fontSize={24} at={[220, -138]} />
    <Button
      name="btnGet"
      kind="gold"
      text="领取"
      on={calls<LoginLuckAward>('onBtnGetAward')}
      size={[300, 88]}
      at={[220, -222]}
    />
  </LotusDialog>
);
