/** The globals through which the Windows desktop shell and the client speak to each other. */
interface ShellPage {
  app?: { JS2CppMessage?(channel: string, text: string): void };
  /** The stored data of earlier runs, as JSON text. */
  localData?: unknown;
  /** Gets the shell's answer to "GetVersion". */
  getVersion?: (version: string) => void;
  // The buttons of the shell's title bar.
  callToolBalClose?: () => void;
  callToolBalHelp?: () => void;
  callToolBalSetting?: () => void;
  callToolBalReport?: () => void;
}

export const shellPage = globalThis as ShellPage;

/** Sends the shell a message; outside the shell nothing happens. */
export function tellShell(message: { method: string } & Record<string, unknown>): void {
  shellPage.app?.JS2CppMessage?.('OnMessage', JSON.stringify(message));
}
