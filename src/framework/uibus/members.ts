import type { Component } from '#engine';
import { Events } from '../events/events';

export type Tag = string | number;

/** The UI bus is the shared bus: whoever clears or pauses that does it to the views, too. */
export const bus = Events.new();

/** The living views by their name on the bus, the newest one last. */
const views = new Map<string, Component[]>();
/** The view that a tag stands for, by event. */
const tags = new Map<string, Map<Tag, Component>>();

/** Views may be addressed with a small first letter. */
export const busName = (name: string): string => name.charAt(0).toUpperCase() + name.slice(1);
export const eventOf = (name: string): string => `${name}_event`;
const ownerOf = (name: string): string => `_key_${eventOf(name)}`;

export const isMember = (name: string): boolean => views.has(name);
export const memberNames = (): string[] => [...views.keys()];

function hear(this: Component, method: string | string[], args: unknown[]): void {
  for (const one of [method].flat()) this.onListens(one, ...args);
}

/** The place of a view among those that hear an event, or -1. */
export const slotOf = (event: string, view: Component): number =>
  bus._events.get(event)?.findIndex(l => l.context === view) ?? -1;

/** With `several` the view hears beside the others of its class, otherwise in their place. */
export function join(view: Component, several: boolean): void {
  const name = busName(view.className);
  views.set(name, [...(views.get(name) ?? []), view]);
  bus[several ? 'on' : 'bindLast'](eventOf(name), hear, view, ownerOf(name));
}

export function leave(view: Component): void {
  const name = busName(view.className);
  const event = eventOf(name);
  const left = views.get(name)?.filter(v => v !== view) ?? [];
  if (left.length) views.set(name, left);
  else views.delete(name);
  for (const [tag, tagged] of tags.get(event) ?? []) if (tagged === view) tags.get(event)?.delete(tag);
  if (slotOf(event, view) < 0) return;
  bus.off(event, hear, view);
  const newest = left.at(-1);
  if (newest && slotOf(event, newest) < 0) bus.on(event, hear, newest, ownerOf(name));
}

export function clearMembers(): void {
  for (const name of views.keys()) bus.offKey(ownerOf(name));
  views.clear();
}

export function setTag(event: string, tag: Tag, view: Component): void {
  tags.set(event, (tags.get(event) ?? new Map<Tag, Component>()).set(tag, view));
}

export const tagged = (event: string, tag: Tag): Component | undefined => tags.get(event)?.get(tag);
