import { art } from '#kit';
import { shopArt } from '#lobby/base/offer/shopArt';
import { Tab } from './model/categories';

/** Where the exchange of the editions with a skin differs from that of the plain one. */
export interface Variant {
  title: string;
  hidesLobby: boolean;
  /** Chosen first when it has goods. */
  firstTab?: number;
  rail: string;
  ink: { chosen: string; other: string };
  /** The colour of the words about a product's limit. */
  limitInk: string;
  dimsWait: boolean;
  /** Feedback opens with its page about coupons. */
  asksAboutCoupons: boolean;
  tellsMonthlyLimit: boolean;
  /** What follows the number of coupons in the weekly reminder. */
  reminder(date: string): string;
  /** What follows "过期" when the player asks. */
  advice: string;
}

export const plain: Variant = {
  title: '',
  hidesLobby: true,
  firstTab: Tab.memberships,
  rail: art('cell'),
  ink: { chosen: '#D6751E', other: '#1C7664' },
  limitInk: '#1C7664',
  dimsWait: false,
  asksAboutCoupons: true,
  tellsMonthlyLimit: true,
  reminder: date => `张福利券将于${date}过期，请尽快使用哦！`,
  advice: '，请尽快使用哦~',
};

export const skinned: Variant = {
  title: '领奖中心',
  hidesLobby: false,
  rail: shopArt('rail'),
  ink: { chosen: '#7D4F07', other: '#FFFFFF' },
  limitInk: '#804C09',
  dimsWait: true,
  asksAboutCoupons: false,
  tellsMonthlyLimit: false,
  reminder: () => '张福利券将在月底过期，请尽快使用哦！',
  advice: '\n请尽快使用哦~~',
};
