/*
 * The starting scene of the demo, with a grid of buttons whose handlers are all in DemoScene.
 */
import { calls } from '#engine';
import { Backdrop, Button, Grid, Text } from '#kit';
import { DemoScene } from './demoScene';

/**
 * The name of a screen, then its label. The name travels as the button's `data` to onBtnOpen; as a
 * plain string it isn't checked against UIName here.
 */
const opens: [string, string][] = [
  ['demoMessage', '消息框'],
  ['demoReward', '奖励'],
  ['demoList', '长列表'],
  ['demoSetting', '设置'],
  ['demoKit', '组件'],
  ['demoMotion', '动画'],
  ['demoLayers', '图层'],
];

export default (
  <node name="Canvas" component={DemoScene}>
    <Backdrop picture="bg-lobby" />
    <Text name="sceneName" style="title" at={[0, 280]} />
    <Grid columns={3} spacing={32} size={[960, 0]} alignX="center">
      {opens.map(([ui, text]) => (
        <Button text={text} on={calls<DemoScene>('onBtnOpen')} data={ui} />
      ))}
      <Button text="叠起来" on={calls<DemoScene>('onBtnStack')} />
      <Button text="音乐" icon="music" on={calls<DemoScene>('onBtnMusic')} />
      <Button kind="gold" text="换场景" on={calls<DemoScene>('onBtnSwitch')} />
    </Grid>
  </node>
);
