import type { Feature } from '../../../gateway/Feature';
import './chatPacks';
import { codes } from './codes';
import { coupons } from './coupons';
import { currencyExchange } from './currencyExchange';
import './diamonds';
import './gold';

export const store: Feature = { scripts: coupons, pages: { ...codes, ...currencyExchange } };
