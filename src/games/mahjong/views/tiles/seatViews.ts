import { OWN_LOCAL_SEAT, SEATS } from '../../model/config/seats';
import { TableData2 } from '../../model/table/TableData2';

/** The views: a seat by the side of the screen at which it sits. */
export const CARD_DIRECTION = { DOWN: 0, RIGHT: 1, UP: 2, LEFT: 3 } as const;

export const OWN_VIEW = CARD_DIRECTION.DOWN;

export const isSideView = (view: number): boolean => view % 2 === 1;

export const viewOfLocal = (local: number): number => (local - OWN_LOCAL_SEAT + SEATS) % SEATS;

export const viewOfSeat = (seat: number): number => viewOfLocal(TableData2.seatToLocal(seat));

export const seatOfView = (view: number): number => (TableData2.getSelfSeat() + view) % SEATS;
