import type { Component } from './component';
import { guarded } from './guard';

export interface Scheduled {
  owner: Component;
  fn: (dt: number) => void;
  interval: number;
  left: number;
  wait: number;
  elapsed: number;
  over: boolean;
}

let running: Scheduled[] = [];

export function schedule(
  owner: Component,
  fn: (dt: number) => void,
  interval: number,
  repeat: number,
  delay: number,
): Scheduled {
  unschedule(owner, fn);
  const entry = { owner, fn, interval, left: repeat + 1, wait: delay, elapsed: 0, over: false };
  running.push(entry);
  return entry;
}

export function unschedule(owner: Component, fn?: (dt: number) => void): void {
  for (const s of running) if (s.owner === owner && (!fn || s.fn === fn)) s.over = true;
}

/** One frame of every schedule whose component is enabled; a hidden component's schedules stand still. */
export function runSchedules(dt: number): void {
  const due = running;
  for (let i = 0, n = due.length; i < n; i++) {
    const s = due[i];
    if (s.over || !s.owner.enabledInHierarchy) continue;
    s.elapsed += dt;
    if (s.elapsed < s.wait) continue;
    const passed = s.elapsed;
    s.elapsed = s.interval > 0 ? Math.min(s.elapsed - s.wait, s.interval) : 0;
    s.wait = s.interval;
    if (--s.left <= 0) s.over = true;
    guarded(s.owner, s.fn, passed);
  }
  if (due.some(s => s.over)) running = running.filter(s => !s.over);
}
