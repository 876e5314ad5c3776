import {
  BlockInput,
  ClipPlayer,
  Edges,
  type Handler,
  type NodeProps,
  type Prefab,
  part,
  Sprite,
} from '#engine';
import { fill } from './arrange';
import { CloseButton, LEAVE } from './Button';
import { Piece } from './Piece';
import { Text } from './Text';

interface LayerProps extends NodeProps {
  /** How dark the screen behind it becomes, 0 to 1. */
  dim?: number;
}

/** A node over the whole screen that lets no touch through. */
export const Layer = ({ dim = 0, children, ...props }: LayerProps) => (
  <node {...props} with={[fill, part(BlockInput), ...(props.with ?? [])]}>
    {dim ? <Sprite name="dim" color="#061E1C" opacity={dim * 255} with={[fill]} /> : null}
    {children}
  </node>
);

interface DialogProps extends LayerProps {
  title?: string;
  /** Size of the panel, 1000 x 620 at the most; what stands in the dialog counts from its middle. */
  size?: [number, number];
  /** The method that the close button calls; null leaves the button out. */
  close?: Handler | null;
  /** Name of the panel's node, which holds everything in the dialog. */
  panel?: string;
  /** An ornament that looks out from behind the panel. */
  behind?: Prefab;
}

/** Keeps a title plate on the upper edge of a panel, also of one that grows. */
export const onTopEdge = part(Edges, { top: -34, horizontalCenter: 0 });

/** A panel over the dimmed screen that grows into view, with its title on the upper edge and a close button. */
export const Dialog = ({
  title,
  size = [860, 560],
  close = LEAVE,
  panel = 'bg',
  behind,
  children,
  ...props
}: DialogProps) => {
  const lift = title ? -17 : 0;
  return (
    <Layer dim={0.7} {...props}>
      <node
        name="AniNode"
        size={size}
        at={[0, lift]}
        with={[part(ClipPlayer, { defaultClip: 'open', playOnLoad: true })]}
      >
        {behind}
        <Piece art="panel" name={panel} size={size}>
          {title ? <TitlePlate text={title} with={[onTopEdge]} /> : null}
          {children}
          {close ? <CloseButton on={close} with={[part(Edges, { right: -22, top: -22 })]} /> : null}
        </Piece>
      </node>
    </Layer>
  );
};

interface TitleProps extends NodeProps {
  text: string;
  fontSize?: number;
}

export const titleWidth = (text: string): number => Math.max(300, text.length * 40 + 150);

/** The jade plate that carries a title; the text is its child "title". */
export const TitlePlate = ({ text, fontSize = 36, ...props }: TitleProps) => (
  <Piece art="panel-title" name="titleBg" size={[titleWidth(text), fontSize * 2]} {...props}>
    <Text name="title" style="title" text={text} fontSize={fontSize} />
  </Piece>
);
