import settings from '#settings';

interface OrderSettings {
  orders?: string;
  keys: { orderSign?: string };
}
const { orders, keys } = settings as OrderSettings;

/** Where orders are placed, and the secret with which they are signed. */
export const orderService = { address: orders ?? '', signKey: keys.orderSign ?? '' };
