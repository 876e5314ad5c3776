import { GlobalData } from '#framework/config/globalData';

/** The lobby has opened the table to show a recorded hand. */
export const isReplay = (): boolean => !!GlobalData.fpFile?.length;
