import type { Node } from '#engine';

/** From the panel's middle. An audition's points need a column more. */
const COLUMNS = {
  usual: { base: -56, mul: 56, btnIcon: 108, score: 206 },
  audition: { base: -112, mul: -36, btnIcon: 12, score: 102 },
};

/** Puts the cells of a row, or the heads above them, into their columns. */
export function arrangeColumns(row: Node, isAudition: boolean): void {
  for (const [name, x] of Object.entries(COLUMNS[isAudition ? 'audition' : 'usual'])) {
    const cell = row.getChildByName(name);
    if (cell) cell.x = x;
  }
}
