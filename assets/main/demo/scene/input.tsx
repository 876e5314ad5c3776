/*
 * Sets out a trial scene for input widgets: buttons, toggles, a slider, edit boxes and rich text.
 * Sprites provide the pictures, and `part` attaches the behaviour to several of them through
 * `with`. The button and link handlers only write to the console.
 */
import { Label, part, Sprite } from '#engine';
import { Button } from '#engine/widgets/button';
import { EditBox } from '#engine/widgets/editBox';
import { Progress } from '#engine/widgets/progress';
import { RichText } from '#engine/widgets/richText';
import { Slider } from '#engine/widgets/slider';
import { Toggle } from '#engine/widgets/toggle';

/**
 * Ends in a slash because texture names are appended directly.
 */
const K = 'resources:res/texture/kit/';

/**
 * `map` makes two buttons: index 0 is interactable at x = -440, index 1 is not, at -440 + 290 =
 * -150; with widths of 260 that leaves a gap of 30. The slider names its child `bar`, which in
 * turn names `fill`, so those strings must match the nodes. The fill is 410 wide with its left
 * edge anchored at -205, so at full length it ends at 205; a progress of 0.4 is 164 of that total.
 * In the rich text, `link=user` needs the `user` key in `links`.
 */
export default (
  <node name="Canvas">
    <Sprite src={`${K}bg-lobby`} />
    <Sprite src={`${K}panel`} size={[1200, 640]} />
    {[true, false].map((isOn, i) => (
      <Sprite
        src={`${K}btn-gold`}
        size={[260, 80]}
        at={[-440 + i * 290, 230]}
        with={[part(Button, { interactable: isOn, on: () => console.log('tapped') })]}
      >
        <Label text="快速开始" fontSize={29} bold color="#6A3308" />
      </Sprite>
    ))}
    <Sprite src={`${K}switch-off`} at={[140, 230]} with={[part(Toggle, { isChecked: true })]}>
      <Sprite name="checkmark" src={`${K}switch-on`} />
    </Sprite>
    <Sprite src={`${K}check-off`} at={[260, 230]} with={[part(Toggle, {})]}>
      <Sprite name="checkmark" src={`${K}check-on`} />
    </Sprite>
    <Slider name="slider" size={[400, 24]} at={[-370, 120]} bar="bar" progress={0.4}>
      <Sprite src={`${K}progress-bg`} size={[424, 32]} />
      <Progress name="bar" bar="fill" total={410}>
        <Sprite name="fill" src={`${K}progress-fill`} size={[410, 22]} anchor={[0, 0.5]} at={[-205, 0]} />
      </Progress>
      <Sprite name="handle" src={`${K}knob`} />
    </Slider>
    <Sprite
      src={`${K}input`}
      size={[400, 60]}
      at={[-370, 20]}
      with={[part(EditBox, { placeholder: '请输入昵称' })]}
    />
    <Sprite
      name="password"
      src={`${K}input`}
      size={[400, 60]}
      at={[-370, -60]}
      with={[part(EditBox, { text: 'lotus88', password: true })]}
    />
    <Sprite
      src={`${K}input`}
      size={[400, 150]}
      at={[-370, -190]}
      with={[part(EditBox, { text: '杭州市西湖区\n北山街', kind: 'multi-line' })]}
    />
    <RichText
      at={[230, 130]}
      links={{ user: () => console.log('the agreement') }}
      text="已阅读 <link=user><color=#F48815><u>《用户协议》</u></color></link>，<size=34><b>奖励</b></size> <color=#B52E25>300</color>"
    />
  </node>
);
