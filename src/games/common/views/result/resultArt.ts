import { Hall } from '#framework/hall';

/** The folder of what both tables' results are drawn with. */
export const RESULT_ART = 'hall:res/texture/table/result/';

export type Mood = 'win' | 'loss';

/** By the role's prop id. */
const FIGURES: Readonly<Record<number, string | undefined>> = { 30: 'mascot', 120420: 'lady' };

/** The player's role, or a guest, cheering or in tears: 480 x 660. */
export function resultFigure(hasWon: boolean): string {
  return `${RESULT_ART}${FIGURES[Hall.roleData.useId] ?? 'guest'}-${hasWon ? 'win' : 'lose'}`;
}
