import { type NodeProps, Sprite } from '#engine';
import { centreArt } from '../tableArt';

/** The dark band on which the table announces something. */
export const Notice = ({ width = 640, ...props }: NodeProps & { width?: number }) => (
  <Sprite src={centreArt('notice')} size={[width, 72]} {...props} />
);
