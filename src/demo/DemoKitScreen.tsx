/*
 * Sets out the kit's parts with fixed sample values, so that their looks can be judged on one
 * page. A row of buttons stands above a panel, which holds form rows and inputs on one side, and
 * heads, rewards, a seat and texts on the other. The controls hand their events to DemoView's
 * onChange, which does nothing, so a change here reaches no setting. Only the help button has an
 * effect: it calls onBtnClose, which DemoView takes from baseUI.
 */
import { calls, RichText } from '#engine';
import {
  Badge,
  Button,
  CheckBox,
  Column,
  FormRow,
  Head,
  Input,
  LinkRow,
  Page,
  Piece,
  PriceButton,
  ProgressBar,
  RedDot,
  RewardCell,
  Row,
  Seat,
  SignButton,
  SliderBar,
  Spinner,
  Switch,
  Text,
} from '#kit';
import { DemoView } from './demoView';

/**
 * Each kind becomes one button of the top row, with the same text and size, so that only the kind
 * differs. `as const` keeps the entries as literal types; without it they would widen to string.
 */
const kinds = ['gold', 'jade', 'red'] as const;

/** The building blocks of all screens, side by side. */
export default (
  <Page
    name="demoKit"
    component={DemoView}
    title="组件"
    money={calls<DemoView>('onChange')}
    help={calls<DemoView>('onBtnClose')}
  >
    <Row spacing={16} at={[0, 220]}>
      {kinds.map(kind => (
        <Button kind={kind} text="快速开始" size={[190, 68]} on={calls<DemoView>('onChange')} />
      ))}
      <Button text="不可用" size={[160, 68]} interactable={false} on={calls<DemoView>('onChange')} />
      <PriceButton price="1,200" currency="diamond" on={calls<DemoView>('onChange')} />
    </Row>
    <Piece art="panel" size={[1260, 500]} at={[0, -80]}>
      <Column spacing={14} at={[-330, 0]}>
        <FormRow icon="sound" text="音效" size={[560, 72]}>
          <SliderBar width={300} progress={0.6} at={[100, 0]} on={calls<DemoView>('onChange')} />
        </FormRow>
        <FormRow text="聊天气泡" size={[560, 72]}>
          <Switch checked at={[210, 0]} on={calls<DemoView>('onChange')} />
        </FormRow>
        <Input size={[560, 68]} placeholder="请输入昵称" />
        <Input size={[560, 68]} text="lotus88" password />
        <ProgressBar width={560} progress={0.4} />
        <LinkRow text="《用户协议》" size={[560, 68]} on={calls<DemoView>('onChange')} />
      </Column>
      <Row spacing={24} at={[300, 130]}>
        <Head head={3} width={110}>
          <RedDot count={12} at={[44, 44]} />
        </Head>
        <SignButton icon="gift" text="活动" on={calls<DemoView>('onChange')}>
          <RedDot at={[32, 40]} />
        </SignButton>
        <Spinner />
        <RewardCell lit picture="icon-coin" text="金币" amount="×8,000">
          <Badge text="限时" at={[62, 96]} />
        </RewardCell>
      </Row>
      <Piece art="panel-dark" size={[180, 190]} at={[110, -120]}>
        <Seat head={2} />
      </Piece>
      <Column spacing={16} alignX="left" at={[400, -120]}>
        <CheckBox text="不再提示" checked on={calls<DemoView>('onChange')} />
        <RichText text="<size=34><b>奖励</b></size> <color=#B52E25>300</color> <u>金币</u>" />
        <Text style="quiet" text="需要6万金币" />
      </Column>
    </Piece>
  </Page>
);
