/** The day's special offer: none. */
export const daySaleChargeController = {
  init(): void {},
};

/** The gift that some players find in the lobby: nobody does. */
export const mysteriousGiftController = {
  init(): void {},
};
