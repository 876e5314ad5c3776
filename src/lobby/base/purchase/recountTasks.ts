import { UIEmit } from '#framework/uibus/uiEmit';

/** A purchase may have finished tasks, so the lobby's entries ask anew for their dots. */
export function recountTasks(): void {
  UIEmit.emit(['hallLeftPanel', 'hallBottom'], 'recountTasks');
}
