import { calls } from '#engine';
import { deployment } from '#framework/config/deployment';
import { Button, Icon, Row, ScrollBox, Text } from '#kit';
import { AddressForm } from '#lobby/base/address/index';
import { introduction, prizes, rules, type Section } from './helpTexts';
import { ShuangKouHelpLayer } from './shuangKouHelpLayer';
import { TabbedPage } from './TabbedPage';

const WIDTH = 960;

const Article = ({ sections, active = false }: { sections: readonly Section[]; active?: boolean }) => (
  <ScrollBox size={[WIDTH, 570]} spacing={4} active={active}>
    {sections.flatMap(([icon, heading, text]) => [
      <node size={[WIDTH, 62]}>
        <Icon icon={icon} width={52} at={[28 - WIDTH / 2, -4]} />
        <Text style="heading" fontSize={30} text={heading} anchor={[0, 0.5]} at={[68 - WIDTH / 2, -4]} />
      </node>,
      <Text text={text} align="left" overflow="wrap" lineHeight={36} size={[WIDTH - 136, 0]} />,
    ])}
  </ScrollBox>
);

const Registration = () => (
  <node active={false}>
    <Row spacing={8} at={[0, -116]}>
      <Icon icon="lock" width={34} />
      <Text style="quiet" text="提供的资料均保密，仅用于奖励发放和证书信息展示。" />
    </Row>
    <Button
      name="btnSubmit"
      kind="gold"
      text="提交信息"
      size={[292, 84]}
      on={calls<ShuangKouHelpLayer>('onBtnApplyCB')}
      at={[0, -216]}
    />
    <AddressForm name="nodeAddress" at={[0, 100]} />
  </node>
);

export default (
  <TabbedPage
    name="shuangKouHelpLayer"
    component={ShuangKouHelpLayer}
    title="活动详情"
    tabs={['活动介绍', '比赛规则', '参赛奖励', '信息登记']}
  >
    <Article sections={introduction(deployment.onlineMatch.title)} active />
    <Article sections={rules} />
    <Article sections={prizes} />
    <Registration />
  </TabbedPage>
);
