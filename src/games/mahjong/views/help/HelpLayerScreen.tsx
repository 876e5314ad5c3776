import { calls, type Handler, type NodeProps, part, Toggle, ToggleGroup } from '#engine';
import { Dialog, FormRow, Piece, ScrollBox, Switch, Tabs, Text } from '#kit';
import { HelpLayer } from './HelpLayer';
import { SettingsPage } from './SettingsPage';

const WIDTH = 900;
const CHOICE = 176;

interface ChoicesProps extends NodeProps {
  icon: string;
  title: string;
  choices: string[];
  on: Handler;
  checked?: number;
}

/** A line with tick boxes of which one is ticked. */
const Choices = ({ icon, title, choices, on, checked = 0, ...props }: ChoicesProps) => (
  <FormRow icon={icon} text={title} size={[WIDTH, 88]} {...props} with={[part(ToggleGroup, { on })]}>
    {choices.map((text, i) => (
      <node
        name={`Toggle${i + 1}`}
        size={[CHOICE, 80]}
        at={[-180 + i * CHOICE, 0]}
        with={[part(Toggle, { isChecked: i === checked })]}
      >
        <Piece art="check-off" at={[-56, 0]}>
          <Piece art="check-on" name="checkmark" />
        </Piece>
        <Text text={text} anchor={[0, 0.5]} at={[-24, 1]} />
      </node>
    ))}
  </FormRow>
);

const Settings = () => (
  <node name="settingsPage" component={SettingsPage}>
    <FormRow icon="music" text="音乐" size={[442, 88]} at={[-229, 104]}>
      <Switch name="music" on={calls<SettingsPage>('onBtnMusic')} at={[140, 0]} />
    </FormRow>
    <FormRow icon="sound" text="音效" size={[442, 88]} at={[229, 104]}>
      <Switch name="effect" on={calls<SettingsPage>('onBtnEffect')} at={[140, 0]} />
    </FormRow>
    <Choices
      name="toggleContainer_language"
      icon="chat"
      title="语言"
      choices={['普通话', '方言']}
      checked={1}
      on={calls<SettingsPage>('onBtnLanguage')}
      at={[0, 0]}
    />
    <Choices
      name="toggleContainer_sex"
      icon="friends"
      title="配音"
      choices={['女声', '男声', '女声二', '男声二']}
      on={calls<SettingsPage>('onBtnSex')}
      at={[0, -104]}
    />
    <Choices
      name="outCardTypeToggleGroup"
      icon="play"
      title="出牌"
      choices={['单击', '双击']}
      checked={1}
      on={calls<SettingsPage>('onOutCardType')}
      at={[0, -208]}
    />
  </node>
);

const Rules = () => (
  <node name="rulesPage" active={false}>
    <Piece art="cell" size={[WIDTH + 20, 364]} at={[0, -96]} />
    <Tabs
      name="toggleContainer_rule"
      items={{ Toggle1: '游戏规则', Toggle2: '番型规则', Toggle3: '结算规则' }}
      on={calls<HelpLayer>('onBtnRule')}
      tab={[190, 56]}
      at={[0, 124]}
    />
    <ScrollBox name="ruleScroll" size={[WIDTH, 340]} at={[0, -96]}>
      <Text name="label_rule" fontSize={24} lineHeight={40} align="left" overflow="wrap" size={[WIDTH, 0]} />
    </ScrollBox>
    <Text name="noRule" style="quiet" fontSize={26} text="结算方法请见“游戏规则”中的【计分】" at={[0, -96]} />
  </node>
);

export default (
  <Dialog name="helpLayer" component={HelpLayer} title="设置与规则" size={[1000, 620]}>
    <Tabs
      name="toggleContainer"
      items={{ Toggle1: '设置', Toggle2: '规则' }}
      on={calls<HelpLayer>('onBtnToggleGroup')}
      tab={[295, 68]}
      at={[0, 208]}
    />
    <Settings />
    <Rules />
  </Dialog>
);
