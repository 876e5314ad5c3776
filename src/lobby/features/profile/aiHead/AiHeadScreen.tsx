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

const FRAME: Pair = [260, 260];
/** Of what a frame holds. */
const PICTURE: Pair = [246, 246];

const Photo = () => (
  <Piece
    art="panel"
    name="ZW_Upload_Img"
    size={FRAME}
    with={[part(Tap, { on: calls<aiHead>('onBtnOpenCropImg'), greys: false })]}
  >
    <Icon icon="camera" width={104} at={[0, 24]} />
    <Text style="strong" text="点击上传照片" at={[0, -58]} />
    <Sprite name="photo" size={PICTURE} opacity={0} />
    <Text name="ZW_Text_CanReload_Img" style="quiet" text="点击头像可重新上传" at={[0, -152]} />
  </Piece>
);

/** The robot makes the one frame's photo into the other one's head. */
const Workshop = () => (
  <node size={[208, FRAME[1]]}>
    <Sprite src="hall:res/texture/userInfo/arrow" at={[0, -2]} />
    <Skeleton name="ZW_AiHead_Robot" puppet={robot} at={[-16, 26]} />
    <node name="ZW_Live_Speed" component={GlowingBar} at={[0, -92]}>
      <ProgressBar name="ZW_Live_Speed_Mask" width={208} height={43} />
      <Sprite name="ZW_Live_Speed_Light" src="hall:res/texture/shop/sparkle" size={[56, 56]} />
      <Text name="ZW_Live_SpeedText" style="scene" fontSize={22} />
    </node>
  </node>
);

const Result = () => (
  <Piece art="panel" size={FRAME}>
    <Sprite src="hall:res/texture/userInfo/backdrop" size={PICTURE} />
    <Skeleton name="ZW_Live_Img_Ani" puppet={drawing} startAnimation="animation" />
    <Sprite name="ZW_Ai_Img" size={PICTURE} />
  </Piece>
);

const Choice = () => (
  <node name="ZW_AiHead_ChildBtn" size={[96, FRAME[1]]}>
    {[0, 1, 2].map(i => (
      <Card
        name={`result${i}`}
        size={[96, 82]}
        on={calls<aiHead>('onBtnChooseAiHead')}
        data={i}
        at={[0, (1 - i) * 89]}
      >
        <Sprite name="picture" size={[68, 68]} at={[0, 2]} />
      </Card>
    ))}
  </node>
);

export default (
  <Dialog name="aiHead" component={aiHead} title="智能头像" size={[1000, 604]}>
    <node name="easel" component={Easel}>
      <Styles />
      <Row spacing={20} at={[0, 10]}>
        <Photo />
        <Workshop />
        <Result />
        <Choice />
      </Row>
      <RoundButton name="btnRule" icon="help" width={64} on={calls<aiHead>('onBtnRule')} at={[-432, -228]} />
      <Button name="ZW_Btn_Sure_Live" kind="gold" on={calls<aiHead>('onBtnLiveAiHead')} at={[0, -222]} />
      <Button name="ZW_Btn_Sure_Use" kind="gold" on={calls<aiHead>('onBtnSureUseImg')} at={[0, -222]} />
      <RichText name="ZW_Today_LastTip" fontSize={22} color="#6B4A2E" at={[330, -222]} />
    </node>
  </Dialog>
);
