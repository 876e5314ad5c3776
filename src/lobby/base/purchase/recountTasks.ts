import { UIEmit } from '#framework/uibus/uiEmit';

/** A purchase may have finished tasks, so the lobby's entries ask anew for their dots, and an open list for its tasks. */
export function recountTasks(): void {
  UIEmit.emit(['hallLeftPanel', 'hallBottom', 'task', 'natureBackTask'], 'recountTasks');
}
