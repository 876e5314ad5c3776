import { type Handler, type NodeProps, RichText } from '#engine';
import { Dialog, Text } from '#kit';
import { MessageBoxLayer } from './messageBoxLayer';

interface Props {
  name: string;
  /** The method that a close button in the corner calls. */
  close?: Handler | null;
  text?: NodeProps & { align?: 'left' };
  children: NodeProps['children'];
}

export const boxButton = { size: [220, 80] as [number, number] };

export const MessageBox = ({
  name,
  close = null,
  text = { size: [560, 0], at: [0, 30] },
  children,
}: Props) => (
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
