import {
  calls,
  type Handler,
  Layout,
  Mask,
  type NodeProps,
  part,
  ScrollView,
  Sprite,
  ToggleGroup,
} from '#engine';
import { AudioSource } from '#engine/audio/audioSource';
import {
  Button,
  CheckBox,
  Column,
  Dialog,
  FormRow,
  Grid,
  LinkRow,
  Piece,
  RoundButton,
  Row,
  ScrollBox,
  Tabs,
  Text,
} from '#kit';
import { GameInfoList } from '#lobby/base/data/gameInfoList';
import { PAGE_AT, SideTabs } from '../SideTabs';
import { AudioManager } from './audioManager';
import { RulesPage, ruleGames, TAB_STEP } from './rulesPage';
import { actions, DialectChips, links, SoundSwitches, SwitchRow } from './SettingPieces';
import { SettingLayer } from './settingLayer';

const WIDTH = 750;
const HALF = 369;

const tabs = { Toggle1: '游戏设置', Toggle2: '玩法规则', Toggle3: '账号管理', Toggle4: '关于游戏' };

const Voice = () => (
  <node at={[0, 131]}>
    <SwitchRow
      name="Node_language"
      icon="chat"
      text="配 音"
      on={calls<SettingLayer>('onBtnLanguage')}
      width={450}
      at={[-150, 0]}
    >
      <Text style="quiet" fontSize={20} text="关闭即默认普通话" at={[14, 0]} />
    </SwitchRow>
    <FormRow text="声 调" size={[288, 76]} at={[231, 0]}>
      <node name="toggleContainer_sex" with={[part(ToggleGroup, { on: calls<SettingLayer>('onBtnSex') })]}>
        <CheckBox name="female" text="女" at={[-24, 1]} />
        <CheckBox name="male" text="男" at={[70, 1]} />
      </node>
    </FormRow>
  </node>
);

const Background = ({
  preview,
  text,
  on,
  ...props
}: NodeProps & { preview: string; text: string; on: Handler }) => (
  <Piece art="cell" size={[HALF, 170]} {...props}>
    <node size={[HALF - 20, 148]} at={[0, 1]} with={[part(Mask)]}>
      <Sprite name={preview} size={[HALF - 20, 196]} />
    </node>
    <Button text={text} on={on} size={[180, 64]} at={[76, -34]} />
  </Piece>
);

const GamePage = () => (
  <node name="gamePage">
    <SoundSwitches width={WIDTH} y={217} />
    <Voice />
    <DialectChips width={WIDTH} at={[0, 8]} />
    <Row spacingX={12} at={[0, -166]}>
      <Background
        name="NodeLobbyParentBg"
        preview="NodeLobbyBg"
        text="更换场景"
        on={calls<SettingLayer>('onBtnWallpaper')}
      />
      <Background preview="NodeTableBg" text="更换桌布" on={calls<SettingLayer>('onBtnTable')} />
    </Row>
  </node>
);

const gameNames = Object.fromEntries(ruleGames.map(id => [`rule${id}`, GameInfoList[id]?.name ?? '']));

const Rules = () => (
  <node name="rulesPage" component={RulesPage} active={false}>
    <RoundButton icon="back" width={60} on={calls<RulesPage>('onBtnRuleArrow')} data={-1} at={[-346, 222]} />
    <ScrollView
      name="ScrollViewRule"
      horizontal
      vertical={false}
      size={[616, 68]}
      at={[0, 222]}
      with={[part(Mask)]}
    >
      <node name="content" size={[0, 68]} with={[part(Layout, { type: 'row', resize: 'container' })]}>
        <Tabs
          name="toggleContainer_rule"
          items={gameNames}
          on={calls<RulesPage>('onBtnRule')}
          tab={[TAB_STEP - 6, 64]}
          size={[0, 68]}
          with={[part(Layout, { type: 'row', resize: 'container', spacingX: 6 })]}
        />
      </node>
    </ScrollView>
    <RoundButton
      icon="back"
      width={60}
      on={calls<RulesPage>('onBtnRuleArrow')}
      data={1}
      scale={[-1, 1]}
      at={[346, 222]}
    />
    <ScrollBox name="ruleSheet" size={[760, 436]} at={[0, -40]}>
      <Sprite name="sp_rule" />
    </ScrollBox>
  </node>
);

const accountRows = [
  [actions.logout, 'friends', '退出当前账号，回到登录页面'],
  [actions.cache, 'refresh', '删除已下载的更新，需要时会重新下载'],
  [actions.permissions, 'lock', '前往手机的系统设置'],
  [actions.cancellation, 'close', '永久删除账号及其全部数据'],
] as const;

const Account = () => (
  <Column spacingY={12} size={[WIDTH, 510]} active={false}>
    {accountRows.map(([action, icon, note]) => (
      <FormRow icon={icon} size={[WIDTH, 118]}>
        <Text style="quiet" fontSize={24} text={note} anchor={[0, 0.5]} at={[-288, 1]} />
        <Button {...action} size={[190, 68]} at={[258, 1]} />
      </FormRow>
    ))}
  </Column>
);

const About = () => (
  <Grid columns={2} spacing={12} size={[WIDTH, 0]} anchor={[0.5, 1]} at={[0, 255]} active={false}>
    {[...links, actions.version].map(link => (
      <LinkRow {...link} size={[HALF, 118]} />
    ))}
  </Grid>
);

export default (
  <Dialog name="settingLayer" component={SettingLayer} title="设置" size={[1000, 610]}>
    <SideTabs name="toggleContainer" items={tabs} on={calls<SettingLayer>('onBtnToggleGroup')} />
    <node name="Panel_Muen" at={PAGE_AT}>
      <GamePage />
      <Rules />
      <Account />
      <About />
    </node>
    <node component={AudioManager}>
      <AudioSource name="musicSource" />
      <AudioSource name="effectSource" />
    </node>
  </Dialog>
);
