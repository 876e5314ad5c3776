import type { Feature } from '../../gateway/Feature';
import { comeback } from './comeback';
import { feedbackAwards } from './feedback';
import { giftTasks } from './giftTasks';
import { hourlyAwards } from './loginAwards/hourly';
import { luckyBox } from './luckyBox';
import { newPlayers } from './newPlayers';
import { notices } from './notices';
import { playPass } from './playPass';
import { rescue } from './rescue';
import { shaking } from './shake';
import { signIn } from './signIn';
import { dailyTasks } from './tasks';
import { tickets } from './tickets';
import { upgradeGift } from './upgradeGift';
import { videos } from './videos';

export const activities: readonly Feature[] = [
  comeback,
  giftTasks,
  luckyBox,
  notices,
  shaking,
  upgradeGift,
  dailyTasks,
  feedbackAwards,
  hourlyAwards,
  signIn,
  newPlayers,
  playPass,
  rescue,
  tickets,
  videos,
];
