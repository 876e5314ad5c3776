import { expect, it } from 'vitest';
import { planReplay } from './planReplay';

const VIEWER = 7;

/** A letter for each kind of message. */
const KINDS: Record<string, { id: number; uUid?: number }> = {
  S: { id: 500 },
  '.': { id: 501 },
  x: { id: 502 },
  own: { id: 501, uUid: VIEWER },
  other: { id: 501, uUid: 8 },
  hand: { id: 503, uUid: 8 },
  enter: { id: 6 },
  leave: { id: 7 },
};

/** The places in the file of what is played: the lead-in, then move by move. */
function played(file: string): string {
  const steps = file
    .split(' ')
    .map((kind, timetp) => ({ uUid: 0, ...KINDS[kind], timetp, pData: Uint8Array.of() }));
  const { leadIn, moves } = planReplay(
    steps,
    { deprecated: [502], noDisturbing: [501, 503], dealAll: [503] },
    VIEWER,
  );
  return [leadIn, ...moves].map(part => part.map(step => step.timetp).join('')).join('|');
}

it.each([
  ['the last stop ends the last move', '. . S . S . S .', '01|23|456'],
  ['a single stop leaves all to the lead-in', '. S . x', '012'],
  ['the first message is in the lead-in, and only there', 'S . S S', '0|1|23'],
  ['only the lead-in plays what went to others', 'other S other own hand x S', '0|1346'],
  ['of the frame only some messages stop', '. S enter leave S', '0|12|34'],
])('%s', (_, file, expected) => {
  expect(played(file)).toBe(expected);
});
