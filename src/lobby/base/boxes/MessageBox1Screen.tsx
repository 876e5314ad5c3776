import { Button } from '#kit';
import { boxButton, MessageBox } from './MessageBox';

/** Something to take note of. The cross in the corner is the cancel button. */
export default (
  <MessageBox name="messageBox1" close="onBtnClose">
    <Button name="btnOK" kind="gold" text="确定" on="onBtnOK" {...boxButton} at={[0, -122]} />
  </MessageBox>
);
