import { calls } from '#engine';
import {
  Button,
  Dialog,
  fading,
  Layer,
  Piece,
  RedDot,
  RoundButton,
  Row,
  ScrollBox,
  Text,
  withTap,
} from '#kit';
import { Bar, Done } from '#lobby/base/tasks/index';
import { LotusDialog } from '../tasks/frames';
import { ChargeAward, ChooseChargeAward, TIER_GAP, TIERS } from './chargeAward';
import { HuiKuiAct } from './huiKuiAct';
import { Line } from './lines';

const size: [number, number] = [210, 64];
const claimAt: [number, number] = [340, -252];

const Tab = ({ line, text }: { line: Line; text: string }) => (
  <Piece
    art="tab-off"
    {...withTap(
      { on: calls<HuiKuiAct>('onBtnLeft'), data: line, greys: false },
      { name: Line[line], size, active: false },
    )}
  >
    <Text style="strong" fontSize={28} color="#6B4A2E" text={text} />
    <Piece art="tab-on" name="chosen" size={size} active={false}>
      <Text style="title" outline="" fontSize={28} text={text} />
    </Piece>
    <RedDot name="redPoint" at={[94, 24]} />
  </Piece>
);

const ChargeTab = () => (
  <node name="chargeTab" component={ChargeAward} active={false}>
    <Bar size={[TIERS, 24]} at={[0, -146]} />
    <Row name="tiers" spacing={TIER_GAP} anchor={[0, 0.5]} at={[-TIERS / 2, 36]} />
    <Text name="total" style="amount" fontSize={26} anchor={[0, 0.5]} at={[-442, -196]} />
    <Row spacing={8} anchor={[1, 0.5]} at={[442, -196]}>
      <Text style="quiet" fontSize={20} text="*每个账号仅可领取唯一一项档位" />
      <Text style="quiet" fontSize={20} text="(捕鱼游戏暂不参与本次活动)" />
    </Row>
    <Button
      name="btnTier"
      kind="gold"
      text="领取"
      on={calls<HuiKuiAct>('onBtnGetTier')}
      size={[230, 76]}
      at={claimAt}
    />
    <Done name="hadTier" at={claimAt} />
  </node>
);

const Question = () => (
  <Dialog name="chooseLayer" component={ChooseChargeAward} active={false} title="温馨提示" size={[720, 500]}>
    <Text name="reached" style="heading" fontSize={30} at={[0, 166]} />
    <Text text="可领取以下对应档位奖励：" at={[0, 116]} />
    <Piece art="cell-on" size={[600, 96]} at={[0, 38]}>
      <Row name="offered" spacing={40} />
    </Piece>
    <Text text="请注意：本活动每个账号仅可选择领取唯一一项档位" fontSize={24} at={[0, -46]} />
    <Text style="amount" text="请您慎重考虑" fontSize={24} at={[0, -84]} />
    <Button name="btnOk" kind="gold" text="确定领取" on={calls<HuiKuiAct>('onBtnOk')} at={[0, -172]} />
  </Dialog>
);

export default (
  <Layer name="huiKuiAct" component={HuiKuiAct}>
    <LotusDialog title="回馈礼包">
      <Row name="tabs" spacing={16} anchor={[0, 0.5]} at={[-460, 226]}>
        <Tab line={Line.login} text="登录有礼" />
        <Tab line={Line.charge} text="累充有礼" />
        <Tab line={Line.task} text="任务有礼" />
      </Row>
      <Button
        name="btnExchange"
        text="福卡兑换"
        on={calls<HuiKuiAct>('onBtnGoEShop')}
        size={[180, 64]}
        at={[356, 226]}
      />
      <RoundButton name="btnRules" icon="help" on={calls<HuiKuiAct>('onBtnOpenRule')} at={[-486, 296]} />
      <Text name="loading" text="正在为您加载……" />
      <node name="rowsTab" active={false}>
        <ScrollBox name="rows" size={[920, 392]} spacing={8} at={[0, -16]} with={[fading]} />
        <Button
          name="btnAll"
          kind="gold"
          text="一键领取"
          on={calls<HuiKuiAct>('onBtnGetAllAward')}
          size={[230, 76]}
          at={claimAt}
        />
      </node>
      <ChargeTab />
      <Text name="period" style="quiet" anchor={[0, 0.5]} at={[-456, -252]} />
    </LotusDialog>
    <Question />
  </Layer>
);
