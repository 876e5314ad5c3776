import { calls, type NodeProps, Sprite } from '#engine';
import { Button, Dialog, Icon, Piece, Text } from '#kit';
import { aiHeadReview } from './aiHeadReview';

const Portrait = ({ name, caption, at }: NodeProps & { caption: string }) => (
  <node at={at}>
    <Sprite name={name} size={[160, 160]} />
    <Piece art="head-frame" size={[192, 192]} />
    <Text style="strong" text={caption} at={[0, -118]} />
  </node>
);

export default (
  <Dialog name="aiHeadReview" component={aiHeadReview} title="确认使用" size={[740, 520]}>
    <Portrait name="ZW_Orign_Head" caption="当前头像" at={[-170, 96]} />
    <Icon icon="back" width={72} angle={180} at={[0, 96]} />
    <Portrait name="ZW_Ai_Img" caption="新头像" at={[170, 96]} />
    <Text style="quiet" text="审核通过后自动换上新头像，并有邮件通知" at={[0, -88]} />
    <Button
      name="ZW_Btn_Sure"
      kind="gold"
      text="提交审核"
      on={calls<aiHeadReview>('onBtnUploadReview')}
      at={[0, -174]}
    />
  </Dialog>
);
