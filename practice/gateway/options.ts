/** How the servers behave where there is a choice. A test may change them at any time. */
export interface Options {
  /** Whether the lobby gets popups that open by themselves. A feature that forces one asks here, too. */
  popups: boolean;
  /** Whether the players may pick their own cards or tiles before each deal. */
  pickDeals: boolean;
  /** Whether the offers are paid with diamonds instead of money. */
  offersForDiamonds?: boolean;
  /** Whether a card table reminds a leaving player of his coupons; unless it is given, as `popups`. */
  ticketPopups?: boolean;
  /** Whether the gift for a loss in the landlord game is offered. */
  noLossGift?: boolean;
}

export const defaultOptions: Readonly<Options> = { popups: true, pickDeals: false };

/** What `npm start` was told. */
export const optionsIn = (environment: NodeJS.ProcessEnv): Options => ({
  popups: environment.POPUPS !== 'off',
  pickDeals: environment.PICK_DEALS === 'on',
});
