import {
  calls,
  type Handler,
  type NodeProps,
  part,
  RichText,
  Skeleton,
  Sprite,
  Button as Tap,
} from '#engine';
import { Button, Dialog, Icon, Piece, ProgressBar, RoundButton, Row, Text } from '#kit';
import { aiHead } from './aiHead';
import { Easel } from './easel';
import { GlowingBar } from './glowingBar';
import { drawing, robot } from './puppets';
import { styles } from './styles';

type Pair = [number, number];

interface CardProps extends NodeProps {
  size: Pair;
  on: Handler;
  data: number;
}

/** One of several, of which the chosen one is lit. */
const Card = ({ on, data, children, ...props }: CardProps) => (
  <Piece art="cell" {...props} with={[part(Tap, { on, data, greys: false })]}>
    <Piece art="cell-on" name="chosen" size={props.size} active={false} />
    {children}
  </Piece>
);

const Styles = () => (
  <Row name="ZW_Style_List" spacing={12} at={[0, 204]}>
    {styles.map(({ name, picture }, i) => (
      <Card size={[176, 92]} on={calls<aiHead>('onBtnChooseStyle')} data={i}>
        <Sprite src={picture} size={[62, 62]} at={[-48, 2]} />
        <Text style="strong" fontSize={22} text={name} at={[34, 2]} />
      </Card>
    ))}
  </Row>
);

const Photo = () => (
  <node at={[-340, 14]}>
    <Piece
      art="input"
      name="ZW_Upload_Img"
      size={[248, 248]}
      with={[part(Tap, { on: calls<aiHead>('onBtnOpenCropImg'), greys: false })]}
    >
      <Icon icon="camera" width={96} at={[0, 24]} />
      <Text style="quiet" text="点击上传照片" at={[0, -54]} />
      <Sprite name="photo" size={[228, 228]} opacity={0} />
    </Piece>
    <Text name="ZW_Text_CanReload_Img" style="quiet" fontSize={20} text="点击头像可重新上传" at={[0, -146]} />
  </node>
);

const Workshop = () => (
  <node at={[-74, 14]}>
    <Skeleton name="ZW_AiHead_Robot" puppet={robot} at={[0, 34]} />
    <node name="ZW_Live_Speed" component={GlowingBar} at={[0, -70]}>
      <ProgressBar name="ZW_Live_Speed_Mask" width={222} height={43} />
      <Sprite name="ZW_Live_Speed_Light" src="hall:res/texture/shop/sparkle" size={[56, 56]} />
      <Text name="ZW_Live_SpeedText" style="scene" fontSize={22} />
    </node>
  </node>
);

const Results = () => (
  <node at={[208, 14]}>
    <Sprite src="hall:res/texture/userInfo/backdrop" size={[280, 280]} at={[0, -8]}>
      <Skeleton name="ZW_Live_Img_Ani" puppet={drawing} startAnimation="animation" />
      <Sprite name="ZW_Ai_Img" size={[244, 244]} />
    </Sprite>
    <node name="ZW_AiHead_ChildBtn" at={[208, -8]}>
      {[0, 1, 2].map(i => (
        <Card
          name={`result${i}`}
          size={[96, 90]}
          on={calls<aiHead>('onBtnChooseAiHead')}
          data={i}
          at={[0, (1 - i) * 95]}
        >
          <Sprite name="picture" size={[72, 72]} at={[0, 2]} />
        </Card>
      ))}
    </node>
  </node>
);

export default (
  <Dialog name="aiHead" component={aiHead} title="智能头像" size={[1000, 604]}>
    <node name="easel" component={Easel}>
      <Styles />
      <Photo />
      <Workshop />
      <Results />
      <RoundButton name="btnRule" icon="help" width={64} on={calls<aiHead>('onBtnRule')} at={[-432, -228]} />
      <Button name="ZW_Btn_Sure_Live" kind="gold" on={calls<aiHead>('onBtnLiveAiHead')} at={[0, -222]} />
      <Button name="ZW_Btn_Sure_Use" kind="gold" on={calls<aiHead>('onBtnSureUseImg')} at={[0, -222]} />
      <RichText name="ZW_Today_LastTip" fontSize={22} color="#6B4A2E" at={[330, -222]} />
    </node>
  </Dialog>
);
