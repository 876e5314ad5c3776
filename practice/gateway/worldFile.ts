import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import type { SavedPlayer } from './Player';
import type { States } from './stateOf';
import type { World } from './World';

/** Who sits at which table is not in it: a hand under way ends with the servers. */
interface SavedWorld {
  players: Record<string, SavedPlayer>;
  states: States;
}

/** How often the world is compared with its file, in milliseconds. So no feature has to tell of a change. */
const LOOK_EVERY = 250;

/** Gives a new world what the file holds. A damaged file is set aside, and the world stays empty. */
export function restoreWorld(world: World, path: string): void {
  if (!existsSync(path)) return;
  const saved = parse(readFileSync(path, 'utf8'));
  if (saved) {
    world.players.restore(saved.players);
    Object.assign(world.states, saved.states);
    return;
  }
  let number = 1;
  while (existsSync(`${path}.damaged-${number}`)) number++;
  const aside = `${path}.damaged-${number}`;
  renameSync(path, aside);
  console.error(`The saved players can't be read, so the servers start afresh. Their file is now ${aside}.`);
}

/** Saves the world soon after every change. The function that it returns saves a last time, and ends that. */
export function keepWorld(world: World, path: string): () => void {
  let written = '';
  let isFailing = false;
  const save = () => {
    const saved: SavedWorld = { players: world.players.saved(), states: world.states };
    const text = JSON.stringify(saved);
    if (text === written) return;
    try {
      replaceFile(path, text);
      written = text;
      isFailing = false;
    } catch (error) {
      if (!isFailing) console.error(`The players can't be saved for now: ${error}`);
      isFailing = true;
    }
  };
  const timer = setInterval(save, LOOK_EVERY).unref();
  return () => {
    clearInterval(timer);
    save();
  };
}

/** Whenever the process ends, the file is the old one or the new one, and whole. */
function replaceFile(path: string, text: string): void {
  const draft = `${path}.new`;
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(draft, text, { flush: true, mode: 0o600 });
  renameSync(draft, path);
}

function parse(text: string): SavedWorld | undefined {
  try {
    const saved: unknown = JSON.parse(text);
    return isWorld(saved) ? saved : undefined;
  } catch {
    return undefined;
  }
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const isPlayer = (value: unknown): boolean =>
  isRecord(value) &&
  typeof value.account === 'string' &&
  typeof value.numid === 'number' &&
  isRecord(value.states);

const isWorld = (value: unknown): value is SavedWorld =>
  isRecord(value) &&
  isRecord(value.states) &&
  isRecord(value.players) &&
  Object.values(value.players).every(isPlayer);
