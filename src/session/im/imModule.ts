import { addEventNames } from '#framework/events/eventTarget';

export const imModuleConfig = {
  ModuleName: 'imModule',
  EventName: {
    /** The link has failed. */
    SOCKET_ERROR: 'SOCKET_ERROR',
  },
  /** What a pushed text is about, where it has a type. */
  IM_EVENT_TYPE: { TASK_RED_POINT_DATA: 13, AI_HEAD_REVIRE: 15 },
} as const;

addEventNames(imModuleConfig.EventName);
