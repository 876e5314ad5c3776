import { TK_ID } from '#framework/analytics/ids';
import { playClick } from '#lobby/base/data/soundConfig';
import { reportEvent } from '#lobby/base/tools/reportEvent';

type Short<Name> = Name extends `ZW_TK_EVENT_TREASURE_${infer Rest}` ? Rest : never;
export type TreasureEvent = Short<keyof typeof TK_ID>;

export const report = (event: TreasureEvent, label: string): void =>
  reportEvent(TK_ID[`ZW_TK_EVENT_TREASURE_${event}`], label);

/** A tap is heard and counted. */
export function tapped(event: TreasureEvent, label: string): void {
  playClick();
  report(event, label);
}
