/** What the shop offers: nothing yet, so that `dressOffers` stays empty. */
export const StoreConfig = { init(): void {} };

/** The shop's special offers, fetched before it opens: none. */
export const shopTeHuiController = { getShopTeHuiInfo(): void {} };
