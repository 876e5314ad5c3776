/*
 * Chooses what the mascot says and where its sound lies. `occasionNow` gives the period and
 * edition, `pickLine` draws among the lines that fit them, and `pathOf` turns the drawn line into
 * a path for a role.
 */
import { Format } from '#framework/format/format';
import { isTPMJ, isVeltrano } from '#framework/util/builds';
import { RoleConfig } from '../roles/roleConfig';
import type { WeightedLine } from '../roles/roleReplies';
import { voicePath } from '../roles/voiceLines';

/** Now and here, by the server's abbreviations. */
export interface Occasion {
  period?: string;
  edition?: string;
}

const { midnight, morning, noon, night } = RoleConfig.timeRange;
const periods = Object.entries({ mn: midnight, mo: morning, no: noon, ni: night });

export function occasionNow(): Occasion {
  const period = periods.find(([, [start, end]]) => Format.isInTime(start, end))?.[0];
  // Tested first, so 'sk' wins over 'gq'; with neither, no 'g' line fits.
  if (isVeltrano()) return { period, edition: 'sk' };
  return { period, edition: isTPMJ() ? 'gq' : undefined };
}

/** One of the lines that fit, each as likely as it weighs; nothing for silence. `chance` is from 0 to below 1. */
export function pickLine(
  lines: WeightedLine[],
  { period, edition }: Occasion,
  chance: number,
): WeightedLine | undefined {
  const ofKind = (kind: string) => lines.filter(({ t }) => t === kind);
  const candidates = [
    ...ofKind('t')
      .filter(({ p }) => p === period)
      .slice(-1),
    ...ofKind('n'),
    ...ofKind('e'),
    ...ofKind('g').filter(({ p }) => p === edition),
  ];
  // A whole number from 0 to the sum less 1. With weights 1, 2, 2 and chance 0.5 it is 2, and the
  // second line takes it below 0.
  let left = Math.floor(chance * candidates.reduce((sum, { s }) => sum + s, 0));
  for (const line of candidates) {
    left -= line.s;
    // Silence is drawn by weight like a line.
    if (left < 0) return line.t === 'e' ? undefined : line;
  }
  // Reached when the weights add up to 0.
  return undefined;
}

type Base = 'commonSound' | 'hallSound' | 'loginSound';
/**
 * Any other letter falls back to the caller's `usual`.
 */
const bases: Partial<Record<string, Base>> = { c: 'commonSound', l: 'hallSound', h: 'loginSound' };

export const pathOf = (roleId: number, { e, n }: WeightedLine, usual: Base): string =>
  voicePath(RoleConfig.sound[bases[e] ?? usual](roleId), n);
