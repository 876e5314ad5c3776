import { calls, Mask, part } from '#engine';
import { deployment } from '#framework/config/deployment';
import { Button, Dialog, DropDown, FormRow, Icon, Input, RedDot, Text } from '#kit';
import { Prose } from '../Prose';
import { PAGE_AT, SideTabs } from '../SideTabs';
import { ContactServicePanel } from './contactServicePanel';
import { Feedback } from './feedback';
import { LONGEST_FEEDBACK } from './feedbackRules';
import { MyFeedback } from './MyFeedback';

const tabs = { tabForm: '联系客服', tabMine: '我的反馈', tabPhone: '客服电话', toggleExchange: '礼券说明' };

const Form = () => (
  <node name="contactServicePanel" component={ContactServicePanel}>
    <node size={[750, 246]} at={[0, 52]} with={[part(Mask)]}>
      <Input
        name="messageBox"
        kind="multi-line"
        fontSize={24}
        maxLength={LONGEST_FEEDBACK}
        placeholder="点击输入要反馈的内容，您提出的意见一经采纳，最高奖励500万金币"
        onChanged={calls<ContactServicePanel>('onTyped')}
        size={[750, 246]}
      />
    </node>
    <Text name="counter" style="quiet" text="还可以输入200字" anchor={[1, 0.5]} at={[368, -88]} />
    <Input name="contactBox" size={[578, 68]} at={[86, -140]} />
    <Button
      name="btnSend"
      kind="gold"
      text="发 送"
      on={calls<ContactServicePanel>('onBtnSend')}
      size={[260, 72]}
      at={[0, -224]}
    />
    <DropDown name="contactSelector" width={160} at={[-295, -140]} />
    <DropDown name="questionSelector" width={330} at={[-210, 221]} />
    <DropDown name="gameSelector" width={408} at={[171, 221]} />
  </node>
);

const Contact = ({ icon, text, value, y }: { icon: string; text: string; value: string; y: number }) => (
  <FormRow icon={icon} text={text} size={[600, 92]} at={[0, y]} active={!!value}>
    <Text style="heading" text={value} anchor={[1, 0.5]} at={[270, 1]} />
  </FormRow>
);

const Phone = () => (
  <node name="servicePphonePanel" active={false}>
    <Icon icon="service" width={104} at={[0, 176]} />
    <Text text="遇到急事，欢迎直接联系我们" at={[0, 90]} />
    <Contact icon="service" text="客服电话" value={deployment.customerServicePhone} y={-4} />
    <Contact icon="chat" text="客服QQ" value={deployment.customerServiceQQ} y={-110} />
    <Text style="quiet" text="客服不会向您索要密码或验证码" at={[0, -204]} />
  </node>
);

const aboutCoupons = [
  '1. 福利礼券可以通过完成游戏内的任务获得。',
  '2. 需要邮寄的奖品将在7个工作日内发货，节假日顺延。',
  '3. 礼券的有效期为两个月：当月获得的礼券，将于次月最后一天的24:00过期。',
  '4. 兑换奖品时，优先使用最快到期的礼券。',
];

export default (
  <Dialog name="feedback" component={Feedback} title="客服中心" size={[1000, 610]}>
    <SideTabs name="tabs" items={tabs} on={calls<Feedback>('onTab')} />
    <RedDot name="redTip" at={[-308, 140]} />
    <node name="panels" at={PAGE_AT}>
      <Form />
      <MyFeedback />
      <Phone />
      <Prose
        name="exchangePanel"
        heading="礼券说明"
        paragraphs={aboutCoupons}
        size={[750, 510]}
        active={false}
      />
    </node>
  </Dialog>
);
