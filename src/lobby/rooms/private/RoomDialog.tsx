import { ClipPlayer, type NodeProps, part } from '#engine';
import { CloseButton, Layer, Piece, TitlePlate } from '#kit';

interface Props extends NodeProps {
  title: string;
}

const size: [number, number] = [1000, 620];

/** A large dialog that hosts with buttons of their own over the screen can make smaller as a whole. */
export const RoomDialog = ({ title, children, ...props }: Props) => (
  <Layer dim={0.7} {...props}>
    <node name="AniNode" with={[part(ClipPlayer, { defaultClip: 'open', playOnLoad: true })]}>
      <Piece art="panel" name="Sprite_BG" size={size} at={[0, -17]}>
        <TitlePlate text={title} at={[0, size[1] / 2 - 2]} />
        {children}
        <CloseButton at={[size[0] / 2 - 14, size[1] / 2 - 14]} />
      </Piece>
    </node>
  </Layer>
);
