import { localData } from './localData';
import { shellPage, tellShell } from './shell';

/** The Windows desktop shell around the page. Outside it the messages go nowhere and the hooks are never called. */
export const CefUtil = {
  closeCef(): void {
    localData.saveData();
    tellShell({ method: 'TitleBarClose' });
  },

  /** Keeps the window above all others, or no longer. */
  setWndTop(top: boolean): void {
    tellShell({ method: 'SetWndTop', top: top ? '1' : '0' });
  },

  /** The game scene has started. */
  loadFinish(): void {
    tellShell({ method: 'loadFinish' });
  },

  getVersion(cb: (version: string) => void): void {
    shellPage.getVersion = version => cb(version);
    tellShell({ method: 'GetVersion' });
  },

  listenCefClose(): void {
    shellPage.callToolBalClose = () => CefUtil.closeCef();
  },

  listenCefHelp(fn: () => void): void {
    shellPage.callToolBalHelp = fn;
  },

  listenCefSetting(fn: () => void): void {
    shellPage.callToolBalSetting = fn;
  },

  listenCefReport(fn: () => void): void {
    shellPage.callToolBalReport = fn;
  },
};
