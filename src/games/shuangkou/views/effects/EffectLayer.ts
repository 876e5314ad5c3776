import {
  Component,
  component,
  Node,
  type Point,
  type Puppet,
  puppetFor,
  Skeleton,
  toLocal,
  tween,
  visible,
  whenIdle,
} from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { GAME_ID_STR, RoleConfig } from '../../model/gameConfig';
import { OWN_SEAT } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';
import { headSpots, playMiddles, playSpots } from '../spots';
import { effectArt, readyArt } from '../tableArt';
import { type BombLook, bombLook, FLIGHT_SECONDS, HITS, plainBomb } from './bombPuppets';
import { linesAnimation, linesPlate, RUN_ANIMATIONS, runs } from './playPuppets';
import { shakeTable } from './shakeTable';

/** `directly`: the bomb had no way to fly. */
type Arrived = (at: Point, directly: boolean) => void;

const FEWEST_LINES = 4;
/** A blast on the own play stands so much higher, to leave the hand in view. */
const CLEAR_OF_HAND = 90;
const PLATE_BELOW = 128;
/** A ribbon leaves the corners of its cards to be read. */
const RIBBON_BELOW = 42;
const RIBBON_REACH = 190;

const playPlace = (seat: number): Point => playMiddles.at(seat) ?? playSpots.at(seat);

/** An effect reaches so far to both sides, and must not run off the screen. */
function onScreen({ x, y }: Point, reach: number): Point {
  const most = visible.width / 2 - reach;
  return { x: Math.max(-most, Math.min(most, x)), y };
}

function blastPlace(seat: number, { reach, scale }: BombLook): Point {
  const { x, y } = onScreen(playPlace(seat), reach * scale);
  return { x, y: seat === OWN_SEAT ? y + CLEAR_OF_HAND : y };
}

function bombOf(seat: number): Puppet {
  const role = RoleConfig[TableData.getPlayerRoleType(seat) ?? 0];
  return role ? puppetFor(GAME_ID_STR, role.bomb) : plainBomb;
}

/** The effects of runs and bombs. Each has a node of its own, which goes with it. */
@activeUIEmit
@component('EffectLayer_42038')
export class EffectLayer extends Component {
  override hears() {
    return {
      showShun: (seat: number, kind: number): void => this.showRun(seat, kind),
      showBomb: (seat: number, lines: number, target: number, arrived?: Arrived): void =>
        this.showBomb(seat, lines, target, arrived),
      showXian: (_seat: number, lines: number, target: number): void => this.showLines(lines, target),
    };
  }

  /** The first bomb comes whole, with its lines. */
  override start(): void {
    whenIdle(() => [effectArt(), HITS, 'commonSkin:res/texture/numbers'].forEach(readyArt));
  }

  private showRun(seat: number, kind: number): void {
    const animation = RUN_ANIMATIONS[kind];
    const { x, y } = onScreen(playPlace(seat), RIBBON_REACH);
    if (animation) playOut(this.add(runs, { x, y: y - RIBBON_BELOW }), animation);
  }

  private showLines(lines: number, target: number): void {
    if (lines < FEWEST_LINES) return;
    const look = bombLook(lines);
    const { x, y } = blastPlace(target, look);
    const plate = this.add(linesPlate(lines), { x, y: y - PLATE_BELOW });
    plate.node.scale = Math.min(1.1, look.scale);
    playOut(plate, linesAnimation(lines));
  }

  private showBomb(seat: number, lines: number, target: number, arrived?: Arrived): void {
    const look = bombLook(lines);
    const [at, goal] = [playPlace(target), blastPlace(target, look)];
    const bomb = this.add(bombOf(seat), seat === target ? goal : headSpots.at(seat));
    bomb.node.scale = look.scale;
    const burst = (then?: () => void) => {
      shakeTable(look.shake);
      playOut(bomb, look.blast, then);
    };
    if (seat === target) return burst(() => arrived?.(at, true));
    bomb.setAnimation(0, look.flight, true);
    tween(bomb.node)
      .to(FLIGHT_SECONDS, toLocal(this.node, goal), 'sineIn')
      .call(() => {
        burst();
        arrived?.(at, false);
      })
      .start();
  }

  private add(puppet: Puppet, at: Point): Skeleton {
    const node = Object.assign(new Node('effect'), toLocal(this.node, at));
    this.node.addChild(node);
    return node.addComponent(Skeleton, { puppet });
  }
}

function playOut(effect: Skeleton, animation: string, then?: () => void): void {
  effect.setAnimation(0, animation);
  effect.setCompleteListener(() => {
    effect.node.destroy();
    then?.();
  });
}

declare module '#framework/uibus/views' {
  interface Views {
    effectLayer_42038: EffectLayer;
  }
}
