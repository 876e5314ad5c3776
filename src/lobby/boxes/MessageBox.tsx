import { type NodeProps, RichText } from '#engine';
import { Button, Dialog, Icon, Row, Text } from '#kit';
import { MessageBoxLayer } from './messageBoxLayer';

interface Props {
  name: string;
  /** The method that a close button in the corner calls. */
  close?: string | null;
  text?: NodeProps & { align?: 'left' };
  children: NodeProps['children'];
}

const button = { size: [220, 80] as [number, number] };

const MessageBox = ({ name, close = null, text = { size: [560, 0], at: [0, 30] }, children }: Props) => (
  <Dialog
    name={name}
    component={MessageBoxLayer}
    binds={{ imgBack: 'dim' }}
    title="温馨提示"
    size={[680, 400]}
    close={close}
  >
    <Text name="content" overflow="wrap" {...text} />
    <RichText name="richText" fontSize={26} overflow="wrap" {...text} />
    {children}
  </Dialog>
);

/** Something to take note of. The cross in the corner is the cancel button. */
export const MessageBox1 = () => (
  <MessageBox name="messageBox1" close="onBtnClose">
    <Button name="btnOK" kind="gold" text="确定" on="onBtnOK" {...button} at={[0, -122]} />
  </MessageBox>
);

/** A question. */
export const MessageBox2 = () => (
  <MessageBox name="messageBox2">
    <Row spacing={40} at={[0, -122]}>
      <Button name="btnClose" text="取消" on="onBtnClose" {...button} />
      <Button name="btnOK" kind="gold" text="确定" on="onBtnOK" {...button} />
    </Row>
  </MessageBox>
);

/** The player lacks the coins for a room. */
export const MessageBox3 = () => (
  <MessageBox name="messageBox3" close="onBtnClose" text={{ align: 'left', size: [400, 0], at: [70, 30] }}>
    <Icon icon="coin" width={104} at={[-220, 30]} />
    <Button name="btnOK" kind="gold" text="确定" on="onBtnOK" {...button} at={[0, -122]} />
  </MessageBox>
);
