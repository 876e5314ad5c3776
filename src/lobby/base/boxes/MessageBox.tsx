import { calls, type Handler, RichText } from '#engine';
import { Button, Text, TipDialog, tipButton, tipWords } from '#kit';
import { MessageBoxLayer } from './messageBoxLayer';

interface Props {
  name: string;
  /** The method that a close button in the corner calls. */
  close?: Handler;
  buttons: Parameters<typeof TipDialog>[0]['buttons'];
}

export const MessageBox = (props: Props) => (
  <TipDialog
    component={MessageBoxLayer}
    binds={{ imgBack: 'dim' }}
    words={[<Text name="content" {...tipWords} />, <RichText name="richText" {...tipWords} />]}
    {...props}
  />
);

export const OkButton = () => (
  <Button name="btnOK" kind="gold" text="确定" on={calls<MessageBoxLayer>('onBtnOK')} {...tipButton} />
);

/** Something to take note of. The cross in the corner is the cancel button. */
export const NoticeBox = ({ name }: { name: string }) => (
  <MessageBox name={name} close={calls<MessageBoxLayer>('onBtnClose')} buttons={<OkButton />} />
);
