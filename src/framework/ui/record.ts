import type { Node } from '#engine';

/** What one step tells the next about the UI that an expression is about. */
export interface UIRecord {
  /** The UI's name with its suffix. */
  name: string;
  /** Absent when it could not be loaded. */
  newNode: Node | null;
  /** The scene that ran when the record was made. */
  useScene: string;
  parent: Node | null;
  /** Where the UI is placed when it is first shown. */
  zIndex: number;
  /** The UI exists, but could not be loaded this time. */
  isLost?: boolean;
}
