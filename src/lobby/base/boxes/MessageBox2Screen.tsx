import { calls } from '#engine';
import { Button, tipButton } from '#kit';
import { MessageBox, OkButton } from './MessageBox';
import type { MessageBoxLayer } from './messageBoxLayer';

/** A question. */
export default (
  <MessageBox
    name="messageBox2"
    buttons={[
      <Button name="btnClose" text="取消" on={calls<MessageBoxLayer>('onBtnClose')} {...tipButton} />,
      <OkButton />,
    ]}
  />
);
