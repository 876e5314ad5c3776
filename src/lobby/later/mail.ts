/** The player's mailbox: no mail yet. */
export const mailController = {
  init(): void {},

  /** Gets the script replies that the lobby itself doesn't know, as [name, payload]. */
  onCallBack(_reply: string[]): void {},
};
