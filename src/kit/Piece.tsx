import { type NodeProps, type Settings, Sprite } from '#engine';
import { fill } from './arrange';
import { art } from './art';

type Props = NodeProps & Settings<Sprite> & { art: string };

/** A part or picture of the shared art, stretched as that part allows. */
export const Piece = ({ art: name, ...props }: Props) => <Sprite name={name} src={art(name)} {...props} />;

/** A dark plate for a text that stands above others. One layer alone lets them shine through. */
export const DarkPlate = ({ children, ...props }: NodeProps) => (
  <Piece art="panel-dark" {...props}>
    <Piece art="panel-dark" with={[fill]} />
    {children}
  </Piece>
);

type IconProps = NodeProps & { icon: string; width?: number };

/** One of the icons, drawn at 32 to 104. */
export const Icon = ({ icon, width = 60, ...props }: IconProps) => (
  <Piece art={`icon-${icon}`} size={[width, width]} {...props} />
);
