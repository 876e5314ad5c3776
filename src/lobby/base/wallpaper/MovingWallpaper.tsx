import { type Clip, ClipPlayer, type NodeProps, part, Sprite } from '#engine';

const scenery = (name: string): string => `hall:res/texture/scenery/${name}`;

const night: Clip = {
  seconds: 6,
  loops: true,
  motions: [
    { of: 'stars', opacity: { 0: 1, 25: 0.1, 50: 0.8, 75: 0.1, 100: 1 } },
    { of: 'glitter', x: { 0: -30, 50: [30, 'sineInOut'], 100: [-30, 'sineInOut'] } },
  ],
};

/** The one wallpaper that moves: stars twinkle above the lit gate, and the water glitters. */
export const MovingWallpaper = (props: NodeProps) => (
  <Sprite
    src={scenery('gate-night')}
    {...props}
    with={[part(ClipPlayer, { clips: { night }, playOnLoad: true }), ...(props.with ?? [])]}
  >
    <Sprite name="stars" src={scenery('stars')} scale={[-1, 1]} anchor={[0.5, 1]} at={[0, 375]} />
    <Sprite name="glitter" src={scenery('glitter')} opacity={110} anchor={[0.5, 1]} at={[0, -90]} />
  </Sprite>
);
