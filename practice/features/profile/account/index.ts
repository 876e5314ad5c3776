import * as read from '#framework/format/read';
import type { readNewAccount } from '#startup/account/upgradeAccountController';
import type { Feature } from '../../../gateway/Feature';
import { register } from '../../../gateway/login/proofs';
import { accepted, refused } from '../../../gateway/web/forPlayer';
import type { Page } from '../../../gateway/web/pages';
import { readSignedQuery } from '../../../gateway/web/signedQuery';
import { oweUpgradeGift } from '../../activities/upgradeGift';
import { cancellationPages, cancellationScripts, cancellations } from './cancellation';
import { guardianshipPages } from './guardianship';
import { passwordPages } from './password';
import { playSampleAccounts } from './sampleAccounts';

const readAccount = read.record({ username: read.text, password: read.text });

/** Makes new accounts for the players of the former account system. */
const newAccount: Page = async (form, { players }) => {
  const { username, password } = readAccount(readSignedQuery(form, 'param'));
  const player = username && password && (await register(decodeURIComponent(username), password, players));
  if (!player) return refused('该账号已被注册，请更换账号');
  oweUpgradeGift(player);
  return accepted<typeof readNewAccount>({ uid: player.account });
};

export const account: Feature = {
  scripts: cancellationScripts,
  pages: {
    'POST /shuangkou/registernewaccount': newAccount,
    ...cancellationPages,
    ...guardianshipPages,
    ...passwordPages,
  },
  start(world) {
    world.notices.loggingIn.on(playSampleAccounts);
    cancellations.resume(world);
  },
};
