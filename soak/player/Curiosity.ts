import type { Random } from '../../practice/gateway/random';

/** What a way is worth of that to which it leads. */
const FARTHER = 0.7;
/** The higher, the more surely the most appealing is chosen. */
const GREED = 5;
/** What a tap counts for the targets that differ from it by a number, such as the cells of a list. */
const ALIKE = 0.2;

interface Kind {
  taps: number;
}

interface Known {
  kind: Kind;
  taps: number;
  /** What could be tapped after its last tap, and not before. */
  opened: Known[];
  appeal: number;
}

/** Prefers what has been tapped least, and the way to it. */
export class Curiosity {
  private readonly known = new Map<string, Known>();
  private readonly kinds = new Map<string, Kind>();
  private last?: { chosen: Known; offered: Known[] };

  choose<T extends { name: string }>(wanted: T[], all: T[], random: Random): T {
    const recall = ({ name }: T) => this.known.get(name) ?? this.meet(name);
    const offered = all.map(recall);
    const { last } = this;
    if (last) last.chosen.opened = offered.filter(one => !last.offered.includes(one));
    for (const one of this.known.values()) one.appeal = appealOf(one);
    const target = wanted[draw(wanted.map(recall), random)];
    const chosen = recall(target);
    chosen.taps++;
    chosen.kind.taps++;
    this.last = { chosen, offered };
    return target;
  }

  /** The targets whose names begin like this are as good as new again, and draw him back. */
  longFor(start: string): void {
    for (const [name, one] of this.known) if (name.startsWith(start)) one.taps = one.kind.taps = 0;
  }

  private meet(name: string): Known {
    const kindName = name.replace(/#\d+|(?<=[a-z_])\d+/gi, '');
    const kind = this.kinds.get(kindName) ?? { taps: 0 };
    const met = { kind, taps: 0, opened: [], appeal: 1 };
    this.kinds.set(kindName, kind);
    this.known.set(name, met);
    return met;
  }
}

function appealOf({ kind, taps, opened }: Known): number {
  const novelty = 1 / (1 + taps + ALIKE * kind.taps);
  return opened.reduce((most, { appeal }) => Math.max(most, FARTHER * appeal), novelty);
}

function draw(offered: Known[], random: Random): number {
  let sum = 0;
  const bounds = offered.map(({ appeal }) => (sum += appeal ** GREED));
  const lot = random() * sum;
  return bounds.findIndex(bound => lot < bound);
}
