import { calls } from '#engine';
import { Dialog, fill, Tabs, Text } from '#kit';
import { auditionArt } from '../parts/auditionArt';
import { PrizeTip, TIP_TITLE } from '../parts/PrizeTip';
import { ApplyForm } from './ApplyForm';
import { AuditionHelpLayer, AuditionHelpLayer_commonSkin } from './auditionHelpLayer';
import { PrizePage } from './PrizePage';
import { RulePage } from './RulePage';

const TABS = { Toggle1: '我要报名', Toggle2: '海选赛规则', Toggle3: '参赛奖励' };

const Help = ({ view }: { view: typeof AuditionHelpLayer }) => (
  <node name="auditionHelpLayer" component={view} with={[fill]}>
    <Dialog title="海选赛" size={[1000, 620]} panel="contentNode">
      <Tabs
        name="toggleContainer"
        items={TABS}
        on={calls<AuditionHelpLayer>('onBtnCheckToggleCB')}
        tab={[200, 76]}
        gap={16}
        vertical
        at={[-368, 116]}
      />
      <node name="nodeLayout" at={[112, -16]}>
        <ApplyForm />
        <RulePage />
        <PrizePage />
      </node>
    </Dialog>
    <PrizeTip picture={auditionArt('gold')}>
      <Text style="strong" {...TIP_TITLE} />
    </PrizeTip>
  </node>
);

export const plain = <Help view={AuditionHelpLayer} />;
export const skinned = <Help view={AuditionHelpLayer_commonSkin} />;
