import { FW_XYID } from '../frame/FWProtocol';
import type { FP_STEP } from './FupanData';

/** How a replay treats the recorded messages, by their ids. */
export interface ReplayFilters {
  /** Never played. */
  deprecated: readonly number[];
  /** Played without making a stop. */
  noDisturbing: readonly number[];
  /** Played whoever they were recorded for, so that all hands are open. */
  dealAll: readonly number[];
}

export interface ReplayPlan {
  /** What sets the table up. */
  leadIn: FP_STEP[];
  /** What is played from one stop to the next. */
  moves: FP_STEP[][];
}

const LAST_FRAME_ID = 255;
const FRAME_STOPS: number[] = [FW_XYID.FWXY_MESSAGEBOX, FW_XYID.FWXY_PLAYERLEAVE];
const EVERYBODY = 0;

/** Cuts a recording at its stops. The last stop's message ends the last move; nothing behind it is played. */
export function planReplay(steps: readonly FP_STEP[], filters: ReplayFilters, viewer: number): ReplayPlan {
  const isPlayed = ({ id }: FP_STEP) => !filters.deprecated.includes(id);
  const isSeen = ({ id, uUid }: FP_STEP) =>
    filters.dealAll.includes(id) || uUid === EVERYBODY || uUid === viewer;
  const makesStop = (step: FP_STEP) =>
    isPlayed(step) &&
    !filters.noDisturbing.includes(step.id) &&
    (step.id > LAST_FRAME_ID || FRAME_STOPS.includes(step.id));

  const stops = steps.flatMap((step, index) => (makesStop(step) ? index : []));
  if (stops.length < 2) return { leadIn: steps.filter(isPlayed), moves: [] };
  const cuts = [Math.max(stops[0], 1), ...stops.slice(1, -1), stops[stops.length - 1] + 1];
  return {
    leadIn: steps.slice(0, cuts[0]).filter(isPlayed),
    moves: cuts.slice(1).map((end, i) => steps.slice(cuts[i], end).filter(isPlayed).filter(isSeen)),
  };
}
