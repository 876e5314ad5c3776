import { Component, component, Sprite, tween } from '#engine';
import { type At, TILE } from './layout';
import { faceArt, type Pose, type TileLook, tileArt } from './tileLook';

interface Body {
  art: string;
  face?: { y: number; angle?: number };
  /** It shows only at the foot, so that it never falls on a neighbour's face. */
  shadow?: At;
}

const BODIES: Record<Pose, Body> = {
  stand: { art: 'body-stand', face: { y: -TILE.depth / 2 }, shadow: [92, 138] },
  lie: { art: 'body-lie', face: { y: TILE.depth / 2 }, shadow: [92, 138] },
  wideRight: { art: 'body-lie-wide', face: { y: TILE.depth / 2, angle: 90 }, shadow: [124, 106] },
  wideLeft: { art: 'body-lie-wide', face: { y: TILE.depth / 2, angle: -90 }, shadow: [124, 106] },
  back: { art: 'body-back', shadow: [92, 138] },
  far: { art: 'body-far', shadow: [92, 138] },
  side: { art: 'body-side' },
  wall: { art: 'wall' },
  wallSide: { art: 'wall-side' },
};

/** By view: how an arrow that is drawn upwards is turned to point at that seat. */
const TOWARDS = [180, -90, 0, 90];

/** By view: the side of a discard on which no other lies yet. */
const OUTER_SIDE: At[] = [
  [0, -108],
  [84, 9],
  [0, 108],
  [-84, 9],
];

/** Floats up and down, as long as its node lasts. */
@component('Bobbing_42092')
class Bobbing extends Component {
  override onLoad(): void {
    tween(this.node).by(0.35, { y: 6 }, 'sineInOut').by(0.35, { y: -6 }, 'sineInOut').repeat().start();
  }
}

function bodyArt({ pose, reserve }: TileLook): string {
  if (!reserve) return tileArt(BODIES[pose].art);
  return tileArt(pose === 'wallSide' ? `wall-${reserve}-side` : `wall-${reserve}`);
}

const Face = ({ tile = 0, isWild, isSame, pose }: TileLook) => {
  const { face } = BODIES[pose];
  const art = faceArt(tile);
  if (!face || !art) return null;
  return (
    <Sprite name="face" src={art} at={[0, face.y]} angle={face.angle}>
      {isWild && <Sprite name="wild" src={tileArt('mark-wild')} />}
      {isSame && <Sprite name="same" src={tileArt('mark-same')} />}
    </Sprite>
  );
};

const Hint = ({ isBest }: { isBest: boolean }) => (
  <Sprite
    name="hint"
    src={tileArt(isBest ? 'hint-pointer-best' : 'hint-pointer')}
    at={[0, 72]}
    component={Bobbing}
  />
);

const Newest = ({ view }: { view: number }) => (
  <>
    <Sprite name="glow" src={tileArt('mark-glow')} at={[0, TILE.depth / 2]} />
    <node name="newest" at={OUTER_SIDE[view]} angle={TOWARDS[view]} scale={1.5}>
      <Sprite src={tileArt('mark-last')} component={Bobbing} />
    </node>
  </>
);

/** The pictures that make up a tile, around the middle of its body. */
export const TileParts = (look: TileLook) => {
  const { pose, isMirrored, isCovered, hint, givenBy, newestOf } = look;
  const { shadow } = BODIES[pose];
  return (
    <node name="parts">
      {shadow && <Sprite name="shadow" src={tileArt('shadow')} size={shadow} at={[0, -9]} />}
      <Sprite name="body" src={bodyArt(look)} scale={[isMirrored ? -1 : 1, 1]} />
      <Face {...look} />
      {isCovered && <Sprite name="cover" src={tileArt('tile-cover')} />}
      {hint && !isCovered && <Hint isBest={hint === 'best'} />}
      {givenBy !== undefined && (
        <Sprite name="arrow" src={tileArt('meld-arrow')} at={[0, -54]} scale={1.2} angle={TOWARDS[givenBy]} />
      )}
      {newestOf !== undefined && <Newest view={newestOf} />}
    </node>
  );
};
