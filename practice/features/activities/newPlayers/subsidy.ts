import type { Sent } from '#framework/format/read';
import type { readNewPlayerHelp } from '#lobby/base/requests/subsidies';
import type { readAward } from '#lobby/features/activities/newPlayers/subsidy/buZhuJinLayer';
import { dailyStateOf } from '../../../gateway/calendar';
import { gold, grant } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { reply, type Script } from '../../../gateway/scripts';
import { hasRunOut } from '../rescue/shortage';
import { isActivated } from './activation';
import { timeLeft } from './programme';

/** What is paid for is to bring 4.2 times as much in a day: the dialog says so. */
const TERMS = { nGoldAddFree: 4000, nMaxGotFree: 3, nGoldAddPayed: 10_000, nMaxGotPayed: 5 };

const claimsOf = dailyStateOf('subsidy', (_: Player) => ({ nCntGotFree: 0, nCntGotPayed: 0 }));

function claim(player: Player, purse: 'Free' | 'Payed'): Sent<typeof readAward> {
  const today = claimsOf(player);
  const isOpen = timeLeft(player) && (purse === 'Free' || isActivated(player));
  const isLeft = today[`nCntGot${purse}`] < TERMS[`nMaxGot${purse}`];
  const nGoldAdd = TERMS[`nGoldAdd${purse}`];
  if (!isOpen || !isLeft || !hasRunOut(player, nGoldAdd)) return { code: 1 };
  today[`nCntGot${purse}`]++;
  grant(player, [gold(nGoldAdd)]);
  return { code: 0, nGoldAdd };
}

/** Gold for a new player who has run out of it, whatever the game. */
export const subsidy: Script = ({ player, parameters: { cmdid, reqType } }) =>
  cmdid === 'reqXinRenBuZhuAward'
    ? reply<typeof readAward>('respXinRenBuZhuAward', claim(player, reqType === 1 ? 'Payed' : 'Free'))
    : reply<typeof readNewPlayerHelp>('respXinRenBuZhuInfo', {
        nCountDown: timeLeft(player),
        nIsPayed: Number(isActivated(player)),
        ...TERMS,
        ...claimsOf(player),
      });
