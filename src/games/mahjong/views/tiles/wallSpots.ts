import { SEATS } from '../../model/config/seats';
import type { Wall } from '../../model/table/hand';
import { DEAD_TILES, WALL_SIZE } from '../../model/tiles/tiles';
import { LAYOUT } from './layout';
import { CARD_DIRECTION, isSideView } from './seatViews';
import { farToNear, type Spot, stepped } from './spots';
import type { TileLook } from './tileLook';

const SIDE = WALL_SIZE / SEATS;
const STACKS = SIDE / 2;
/** At scale 1: from stack to stack, and from a stack's middle to its upper tile. */
const STEP = 86;
const LIFT = { up: 18, outwards: 12 };

const PLACES = Array.from({ length: WALL_SIZE }, (_, place) => place);

const round = (place: number): number => (place + WALL_SIZE) % WALL_SIZE;
const isUpper = (place: number): boolean => place % 2 === 1;
const stackPartner = (place: number): number => (isUpper(place) ? place - 1 : place + 1);

/** The head runs downwards and the tail upwards; each stack at the tail gives up its upper tile first. */
export function standingPlaces(wall?: Wall): number[] {
  if (!wall) return PLACES;
  const { nAsc, nFirstAsc, nDesc, nFirstDesc } = wall;
  const isDrawn = (place: number) =>
    round(nFirstAsc - place) < round(nFirstAsc - nAsc) ||
    round(stackPartner(place) - nFirstDesc) < round(nDesc - nFirstDesc);
  return PLACES.filter(place => !isDrawn(place));
}

/** From the tail on, up to the top of a stack. */
function reservedPlaces(standing: readonly number[], tail: number): number[] {
  const tailStack = tail - (tail % 2);
  const fromTail = [...standing].sort((a, b) => round(a - tailStack) - round(b - tailStack));
  const endsOnLower = !isUpper(fromTail[DEAD_TILES - 1]) && isUpper(fromTail[DEAD_TILES]);
  return fromTail.slice(0, endsOnLower ? DEAD_TILES + 1 : DEAD_TILES);
}

function spotOf(place: number, view: number, reserve: TileLook['reserve']): Spot {
  const { middle, along, scale } = LAYOUT.walls[view];
  const stack = Math.floor((place % SIDE) / 2);
  const [x, y] = stepped(middle, along, (stack - (STACKS - 1) / 2) * STEP * scale);
  const lift = isUpper(place) ? scale : -scale;
  return {
    id: place,
    x: isSideView(view) ? x + Math.sign(x) * LIFT.outwards * lift : x,
    y: y + LIFT.up * lift,
    scale,
    look: {
      pose: isSideView(view) ? 'wallSide' : 'wall',
      isMirrored: view === CARD_DIRECTION.RIGHT,
      reserve,
    },
  };
}

/** What stands of the wall; without pointers all of it. The ids are the places, 34 for each server seat. */
export function wallSpots(wall: Wall | undefined, viewOfSeat: (seat: number) => number): Spot[] {
  const standing = standingPlaces(wall);
  const reserved = wall && standing.length < WALL_SIZE ? reservedPlaces(standing, wall.nDesc) : [];
  const spots = standing.map(place => {
    const reserve = place === reserved.at(-1) ? 'end-last' : reserved.includes(place) ? 'end' : undefined;
    return spotOf(place, viewOfSeat(Math.floor(place / SIDE)), reserve);
  });
  return [false, true].flatMap(upper => farToNear(spots.filter(({ id }) => isUpper(id) === upper)));
}
