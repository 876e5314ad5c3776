import { askPlayer } from '../boxes/openBoxes';

/** Whoever wants to leave is asked once more. What he would leave behind is not told yet. */
export const exitController = {
  popTips(leave: () => void): void {
    const buttons = { btnOkText: '确认退出', btnCloseText: '我再想想' };
    askPlayer('客官真的要走吗？', leave, null, buttons);
  },
};
