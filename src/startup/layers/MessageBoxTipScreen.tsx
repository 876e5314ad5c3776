/*
 * Lays out the message box and leads its parts to the fields of MessageBoxTip, through `binds`
 * where the names differ. The captions here are defaults that stay until setBtnInfo gets others,
 * and title2 is hidden until a title text comes.
 */
import { calls } from '#engine';
import { Button, LEAVE, onTopEdge, Text, TipDialog, TitlePlate, tipButton, tipWords } from '#kit';
import { MessageBoxTip } from './messageBoxTip';

export default (
  <TipDialog
    name="messageBoxTip"
    component={MessageBoxTip}
    binds={{ imgBack: 'dim', closeBtn: 'btnClose', title1: 'titleBg' }}
    close={LEAVE}
    words={<Text name="content" {...tipWords} />}
    buttons={[
      <Button name="cancelBtn" text="取消" on={calls<MessageBoxTip>('onCancelBtnCB')} {...tipButton} />,
      <Button name="okBtn" kind="gold" text="确定" on={calls<MessageBoxTip>('onOkBtnCB')} {...tipButton} />,
    ]}
  >
    <TitlePlate name="title2" text="" with={[onTopEdge]} active={false} />
  </TipDialog>
);
