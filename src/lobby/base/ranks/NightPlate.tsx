import { type NodeProps, Sprite } from '#engine';
import { rankArt } from './rankArt';

/** A night-blue plate for the stage's figures. */
export const NightPlate = (props: NodeProps) => <Sprite src={rankArt('panel-night')} {...props} />;
