import { engineEvents } from '../engineEvents';

/** A phone's back key, which a keyboard's Escape stands for. */
export const BACK_KEY = 'back';

/** Everything from a keyboard comes in here; it is told as the engine events "key-down" and "key-up" with the key's name. */
export function keyboard(phase: 'down' | 'up', name: string): void {
  const isBack = name === 'Escape' || name === 'BrowserBack' || name === 'GoBack';
  engineEvents.emit(`key-${phase}`, isBack ? BACK_KEY : name);
}
