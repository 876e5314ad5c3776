import { sample } from '#gallery/sample';
import { RivEvivEdavawardBox } from './awards/rivEvivEdavawardBox';
import { servePage } from './page.fixture';

const before = () => servePage();

export const rewards = sample('rivEvivEdavLayer', { before });
export const weekly = sample('rivEvivEdavLayer', { before, show: ({ tap }) => tap('获取经验') });
export const challenges = sample('rivEvivEdavLayer', { before, show: ({ tap }) => tap('leftBtn2') });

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
