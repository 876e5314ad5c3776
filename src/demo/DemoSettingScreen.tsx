/*
 * Shows how a settings dialog looks, with tabs, sliders and switches that start from fixed values.
 * Their events end in DemoView's empty onChange: nothing is saved, and changing the tab leaves the
 * same four rows in place. The two buttons at the bottom only close the dialog, in spite of their
 * labels.
 */
import { calls } from '#engine';
import { Button, Dialog, FormRow, SliderBar, Switch, Tabs } from '#kit';
import { DemoView } from './demoView';

export default (
  <Dialog name="demoSetting" component={DemoView} title="设置" size={[860, 612]}>
    <Tabs
      at={[0, 212]}
      tab={[380, 68]}
      items={{ game: '游戏设置', account: '账号与帮助' }}
      on={calls<DemoView>('onChange')}
    />
    <FormRow icon="music" text="背景音乐" at={[0, 122]}>
      <SliderBar progress={0.7} at={[160, 0]} on={calls<DemoView>('onChange')} />
    </FormRow>
    <FormRow icon="sound" text="音效" at={[0, 40]}>
      <SliderBar progress={0.85} at={[160, 0]} on={calls<DemoView>('onChange')} />
    </FormRow>
    <FormRow icon="chat" text="聊天气泡" at={[0, -42]}>
      <Switch checked at={[318, 0]} on={calls<DemoView>('onChange')} />
    </FormRow>
    <FormRow icon="clock" text="自动准备" at={[0, -124]}>
      <Switch at={[318, 0]} on={calls<DemoView>('onChange')} />
    </FormRow>
    <Button kind="jade" text="切换账号" at={[-155, -228]} on={calls<DemoView>('onBtnClose')} />
    <Button kind="red" text="退出游戏" at={[155, -228]} on={calls<DemoView>('onBtnClose')} />
  </Dialog>
);
