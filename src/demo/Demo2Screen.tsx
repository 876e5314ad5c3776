/*
 * The scene that `demo` switches to. DemoScene writes its name into sceneName and the button leads
 * back.
 */
import { calls } from '#engine';
import { Backdrop, Button, Text } from '#kit';
import { DemoScene } from './demoScene';

export default (
  <node name="Canvas" component={DemoScene}>
    <Backdrop picture="bg-login" />
    <Text name="sceneName" style="title" at={[0, 280]} />
    <Button kind="gold" text="换场景" on={calls<DemoScene>('onBtnSwitch')} at={[0, -200]} />
  </node>
);
