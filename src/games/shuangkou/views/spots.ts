import type { Point } from '#engine';
import { Spots } from '#games/common/views/Spots';

const OFF_SCREEN: Point = { x: -300, y: -300 };

// Where the views have put what others fly to.
export const headSpots = new Spots<Point>(OFF_SCREEN);
/** The anchors of the plays. */
export const playSpots = new Spots<Point>(OFF_SCREEN);
/** The middles of the plays that lie there. */
export const playMiddles = new Spots(null);
