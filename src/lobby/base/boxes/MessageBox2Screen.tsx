import { calls } from '#engine';
import { Button, Row } from '#kit';
import { boxButton, MessageBox } from './MessageBox';
import type { MessageBoxLayer } from './messageBoxLayer';

/** A question. */
export default (
  <MessageBox name="messageBox2">
    <Row spacing={40} at={[0, -122]}>
      <Button name="btnClose" text="取消" on={calls<MessageBoxLayer>('onBtnClose')} {...boxButton} />
      <Button name="btnOK" kind="gold" text="确定" on={calls<MessageBoxLayer>('onBtnOK')} {...boxButton} />
    </Row>
  </MessageBox>
);
