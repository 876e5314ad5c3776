import { calls, Sprite } from '#engine';
import { Badge, Button, Dialog, Grid, Piece, ScrollBox, Text } from '#kit';
import { changeHead } from './changeHead';

const item: [number, number] = [116, 148];
const action = { size: [230, 76] as [number, number], at: [0, -196] as [number, number] };

const HeadItem = () => (
  <Piece art="cell" name="headItem" size={item} active={false}>
    <Piece art="cell-on" name="select" size={item} />
    <Sprite name="head" size={[98, 98]} at={[0, 6]} />
    <node name="use" at={[0, -50]}>
      <Piece art="tab-on" size={[96, 34]} />
      <Text style="light" bold fontSize={20} text="使用中" at={[0, 1]} />
    </node>
    <Badge name="aiHeadTip" text="AI" at={[26, 56]} />
  </Piece>
);

const Preview = () => (
  <node at={[-335, -12]}>
    <Sprite src="hall:res/texture/userInfo/window" size={[270, 500]} />
    <Piece art="rays" size={[268, 268]} opacity={120} at={[0, 122]} />
    <Sprite name="headSprite" size={[170, 170]} at={[0, 122]} />
    <Piece art="head-frame" size={[204, 204]} at={[0, 122]} />
    <Text name="headName" style="title" fontSize={26} size={[246, 72]} at={[0, -16]} />
    <Text name="headText" style="link" fontSize={20} size={[246, 30]} at={[0, -68]} />
    <Button
      name="changeAiHead"
      text="重新生成"
      size={[170, 58]}
      on={calls<changeHead>('onBtnAiHead')}
      at={[0, -122]}
    />
    <Button name="getAiHead" kind="gold" text="前往获得" on={calls<changeHead>('onBtnAiHead')} {...action} />
    <Button
      name="btnChange"
      kind="gold"
      text="确认更换"
      on={calls<changeHead>('onBtnChangeHead')}
      {...action}
    />
  </node>
);

export default (
  <Dialog name="changeHead" component={changeHead} title="更换头像" size={[1000, 604]}>
    <Preview />
    <ScrollBox name="headScrollView" size={[640, 476]} at={[145, -12]}>
      <Grid name="headlistContent" columns={5} spacingX={13} spacingY={14} size={[632, 0]} />
    </ScrollBox>
    <HeadItem />
  </Dialog>
);
