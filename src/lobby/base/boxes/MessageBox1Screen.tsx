import { calls } from '#engine';
import { Button } from '#kit';
import { boxButton, MessageBox } from './MessageBox';
import type { MessageBoxLayer } from './messageBoxLayer';

/** Something to take note of. The cross in the corner is the cancel button. */
export default (
  <MessageBox name="messageBox1" close={calls<MessageBoxLayer>('onBtnClose')}>
    <Button
      name="btnOK"
      kind="gold"
      text="确定"
      on={calls<MessageBoxLayer>('onBtnOK')}
      {...boxButton}
      at={[0, -122]}
    />
  </MessageBox>
);
