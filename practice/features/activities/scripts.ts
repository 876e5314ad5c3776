import { DAY, HOUR } from '../../gateway/clock';
import { membersReply, reply, type Scripts } from '../../gateway/scripts';
import { isNewcomer, leftOf } from '../common/offerTimes';

/** Gold can be fetched once in every two hours. */
const SLOT = 2 * HOUR;

function hourAwards(now: number) {
  const starttime = Math.floor(now / SLOT) * SLOT;
  return [
    { starttime, endtime: starttime + SLOT, state: 0, award: 2000 },
    { starttime: starttime + SLOT, endtime: starttime + 2 * SLOT, state: -1, award: 3000 },
  ];
}

/** The activities, as the lobby asks for them at its start. */
export const scripts: Scripts = {
  // The tickets that can be won at the tables: in which games, and at which levels of their rooms.
  7783: () =>
    reply('TicketAct_respTicketActInfo', {
      LobbyConfig: { en: 1, gamelist: [42038] },
      GameConfig: { 42038: { lvl: { 3: { en: 1 } } } },
    }),
  // Refills at the tables. One of the shop's offers goes by the same number.
  7812({ parameters, player }) {
    if (parameters.reqFreePlayAwardInfo) return;
    const info = { cnt: 25, sr: 20_000, countdown: leftOf(player, DAY) };
    return membersReply('respPlayAwardPower', { flag: 0, info });
  },
  7815: ({ world }) => reply('respSkHourLoginInfo', hourAwards(world.clock.now())),
  // What players get who have been away for long: 2 while they still have tasks.
  7833: ({ parameters, player }) =>
    parameters.cmdid === 3
      ? reply('respSkNatureBack_getTaskInfo', {
          flag: 1,
          leftTime: leftOf(player, 3 * DAY),
          info: { redcnt: 1 },
          task: [],
          gift: { id: 0 },
          buycnt: 0,
        })
      : reply('respSkNatureBack_getInfo', { flag: isNewcomer(player) ? 0 : 2 }),
  // Tasks for a large gift: whether there are any, and how many rewards wait.
  7835: ({ parameters }) =>
    parameters.reqIsHaveTask
      ? reply('respSkIsHaveTask', { flag: 0, info: 1 })
      : reply('respSkFetchTaskRedcnt', { flag: 0, info: 2 }),
};
