import { clamp, type Point } from '#engine';
import { Foramt } from '#framework/util/foramt';

/** What both tables know of a seated player. */
export interface DetailedPlayer {
  numid: number;
  areaid: number;
  /** His server seat. */
  sitorder: number;
  shortName: string;
  gameMoney: number;
  exp: number;
  charm: number;
  win: number;
  lose: number;
  draw: number;
}

export function winRateText({ win, lose, draw }: DetailedPlayer): string {
  const games = win + lose + draw;
  return `${games ? Foramt.percentage(win / games, 2) : '0.0%'}(${win}胜${lose}负${draw}平)`;
}

/** Tells the server at whom a prop from the bag is thrown. */
export const throwParam = (propId: number, { sitorder, numid, areaid }: DetailedPlayer): string =>
  `toSeat=${sitorder};propId=${propId};numid=${numid};areaid=${areaid};`;

interface Size {
  width: number;
  height: number;
}

const BESIDE_HEAD = 66;
const LOWEST = 30;
/** Room for the close button on the corner. */
const MARGIN = 16;

/** The middle of a panel that stands beside a head, towards the middle of the screen and wholly on it. */
export function placeBeside(head: Point, panel: Size, screen: Size): Point {
  const within = (value: number, side: keyof Size) => {
    const most = (screen[side] - panel[side]) / 2 - MARGIN;
    return clamp(value, -most, most);
  };
  const x = head.x + (head.x > 0 ? -1 : 1) * (BESIDE_HEAD + panel.width / 2);
  // Beside a low head it stays above the own hand.
  return { x: within(x, 'width'), y: within(Math.max(head.y, LOWEST), 'height') };
}
