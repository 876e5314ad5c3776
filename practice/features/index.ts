import type { Feature } from '../gateway/Feature';
import { mahjong } from '../tables/mahjong';
import { shuangKou } from '../tables/shuangkou';
import { activities } from './activities';
import { kinds } from './common/kinds';
import { contests } from './contests';
import { desktop } from './desktop';
import { exchange } from './exchange';
import { games } from './games';
import { guides } from './games/guides';
import { im } from './im';
import { inventory } from './inventory';
import { roles } from './inventory/roles';
import { lobby } from './lobby';
import { marquee } from './marquee';
import { profile } from './profile';
import { account } from './profile/account';
import { portraits } from './profile/aiHead';
import { mail } from './profile/mail';
import { service } from './profile/service';
import { rooms } from './rooms';
import { season } from './season';
import { shop } from './shop';

/** What the servers offer: a folder here for each feature. */
export const features: readonly Feature[] = [
  account,
  ...activities,
  ...contests,
  desktop,
  exchange,
  games,
  guides,
  im,
  inventory,
  kinds,
  lobby,
  mail,
  mahjong,
  marquee,
  portraits,
  profile,
  roles,
  rooms,
  ...season,
  service,
  ...shop,
  shuangKou,
];
