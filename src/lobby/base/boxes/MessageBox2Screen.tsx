import { Button, Row } from '#kit';
import { boxButton, MessageBox } from './MessageBox';

/** A question. */
export default (
  <MessageBox name="messageBox2">
    <Row spacing={40} at={[0, -122]}>
      <Button name="btnClose" text="取消" on="onBtnClose" {...boxButton} />
      <Button name="btnOK" kind="gold" text="确定" on="onBtnOK" {...boxButton} />
    </Row>
  </MessageBox>
);
