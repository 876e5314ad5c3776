import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { mkdir, writeFile } from 'node:fs/promises';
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
/** A large world is looked at less often: the pause is so many times as long as the look. */
const PAUSE_PER_LOOK = 20;

/** A draft is on the disk before it takes the file's place. So whenever the process ends, the file is whole. */
const WHOLE = { flush: true, mode: 0o600 };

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
  let hasEnded = false;

  function changedText(): string | undefined {
    const saved: SavedWorld = { players: world.players.saved(), states: world.states };
    const text = JSON.stringify(saved);
    return text === written ? undefined : text;
  }

  function replaceFile(draft: string, text: string): void {
    renameSync(draft, path);
    written = text;
    isFailing = false;
  }

  function report(error: unknown): void {
    if (!isFailing) console.error(`The players can't be saved for now: ${error}`);
    isFailing = true;
  }

  /** The answers go on meanwhile. */
  async function save(text: string): Promise<void> {
    const draft = `${path}.new`;
    await mkdir(dirname(path), { recursive: true });
    await writeFile(draft, text, WHOLE);
    if (!hasEnded) replaceFile(draft, text);
  }

  function saveAtOnce(text: string): void {
    // The other draft may still be under way.
    const draft = `${path}.last`;
    mkdirSync(dirname(path), { recursive: true });
    writeFileSync(draft, text, WHOLE);
    replaceFile(draft, text);
  }

  async function look(): Promise<void> {
    let pause = LOOK_EVERY;
    try {
      const start = performance.now();
      const text = changedText();
      pause = Math.max(pause, PAUSE_PER_LOOK * (performance.now() - start));
      if (text) await save(text);
    } catch (error) {
      report(error);
    }
    if (!hasEnded) setTimeout(look, pause).unref();
  }

  setTimeout(look, LOOK_EVERY).unref();
  return () => {
    hasEnded = true;
    try {
      const text = changedText();
      if (text) saveAtOnce(text);
    } catch (error) {
      report(error);
    }
  };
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
