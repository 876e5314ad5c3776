import { calls } from '#engine';
import { Button, Icon } from '#kit';
import { boxButton, MessageBox } from './MessageBox';
import type { MessageBoxLayer } from './messageBoxLayer';

/** The player lacks the coins for a room. */
export default (
  <MessageBox
    name="messageBox3"
    close={calls<MessageBoxLayer>('onBtnClose')}
    text={{ align: 'left', size: [400, 0], at: [70, 30] }}
  >
    <Icon icon="coin" width={104} at={[-220, 30]} />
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
