import { AFTER_OTHER_HANZI, COMMON_HANZI, SYMBOLS } from './gbkPage';

/** No character has this code. */
export const NO_UNIT = 0xffff;

/** Two-byte code minus 0x8000 → UTF-16 unit, or `NO_UNIT`. */
export const unitOfCode = new Uint16Array(0x8000).fill(NO_UNIT);

/** UTF-16 unit → its two-byte code, or 0. */
export const codeOfUnit = new Uint16Array(0x10000);

function addRun(units: number[], from: number, to: number): number[] {
  for (let unit = from; unit <= to; unit++) units.push(unit);
  return units;
}

/** The units of a text in which `a~c` stands for a run. */
function unitsOf(text: string): number[] {
  const units: number[] = [];
  for (let i = 0; i < text.length; i++) {
    const first = text.charCodeAt(i);
    addRun(units, first, text[i + 1] === '~' ? text.charCodeAt((i += 2)) : first);
  }
  return units;
}

/** Areas of the code page, each a range of lead bytes and a range of trail bytes, filled with units in order. */
function fill(
  units: number[],
  ...areas: [lead: number, lastLead: number, trail: number, lastTrail: number][]
) {
  let next = 0;
  for (const [firstLead, lastLead, firstTrail, lastTrail] of areas) {
    for (let lead = firstLead; lead <= lastLead; lead++) {
      for (let trail = firstTrail; trail <= lastTrail; trail++) {
        if (trail === 0x7f) continue;
        const unit = units[next++];
        const code = (lead << 8) | trail;
        unitOfCode[code - 0x8000] = unit;
        codeOfUnit[unit] = code;
      }
    }
  }
}

fill(unitsOf(SYMBOLS), [0xa1, 0xa9, 0xa1, 0xfe], [0xa8, 0xa9, 0x40, 0xa0]);
fill(unitsOf(COMMON_HANZI), [0xb0, 0xf7, 0xa1, 0xfe]);
const others = addRun([], 0x4e00, 0x9fa5).filter(unit => !codeOfUnit[unit]);
fill([...others, ...unitsOf(AFTER_OTHER_HANZI)], [0x81, 0xa0, 0x40, 0xfe], [0xaa, 0xfe, 0x40, 0xa0]);
fill(
  addRun([], 0xe000, 0xe765),
  [0xaa, 0xaf, 0xa1, 0xfe],
  [0xf8, 0xfe, 0xa1, 0xfe],
  [0xa1, 0xa7, 0x40, 0xa0],
);
