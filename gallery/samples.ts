import type { Node } from '#engine';

/** What the gallery fills a screen with, by its name, where the screen alone says too little. */
export const samples: Record<string, (screen: Node) => unknown> = {};
