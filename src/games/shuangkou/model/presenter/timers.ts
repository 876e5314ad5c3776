import { Timers } from '#games/common/model/Timers';

/** All that the presenter has put off. It ends with the presenter. */
export const timers = new Timers();
