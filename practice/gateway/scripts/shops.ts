import { productAnswer } from '../../orders/productAnswer';
import type { Scripts } from './Script';

/** What the shops sell; the order server takes the orders. */
export const shops: Scripts = { 2001: ({ data }) => productAnswer(data) };
