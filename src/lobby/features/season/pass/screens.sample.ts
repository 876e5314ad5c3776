import { sample } from '#gallery/sample';
import { hideWaiting } from '#lobby/base/boxes/waits';
import { RivEvivEdavawardBox } from './awards/rivEvivEdavawardBox';
import { servePage } from './page.fixture';

const before = () => servePage();

const page = (tab: string) =>
  sample('rivEvivEdavLayer', {
    before,
    async show({ pass, tap }) {
      // Here the answer can come before the wait sign is loaded, which in play has been there since the login.
      await pass(600);
      hideWaiting();
      await tap(tab);
    },
  });

export const rewards = page('leftBtn0');
export const weekly = page('获取经验');
export const challenges = page('leftBtn2');

export const dialogs = sample(
  ['rivEvivEdavShop', 'rivEvivEdavShowAward', 'rivEvivEdavRule', 'rivEvivEdavAD'],
  { before },
);
export const bought = sample('rivEvivEdavShop', { before: () => servePage({ privilege: 2 }) });
export const levels = sample('rivEvivEdavLV', {
  before: () => servePage({ privilege: 1, user_lv: 18 }),
  async show({ pass, tap }) {
    await pass(400);
    await tap('+1');
  },
});

export const claimed = sample('rivEvivEdavawardBox', {
  show: ({ view }) =>
    view(RivEvivEdavawardBox).show({
      base: { 120350: 2, zuanshi: 16, gold: 12_000 },
      premium: { 120391: 30, 120392: 1095, 120347: 3, zuanshi: 30, gold: 380_000 },
    }),
});
export const signedIn = sample('rivEvivEdavawardBox', {
  show: ({ view }) => view(RivEvivEdavawardBox).show({ base: { exp: 1000 } }),
});
