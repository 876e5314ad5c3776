import { membersReply, reply, type Scripts } from './Script';

/** Hours of the day in which a player can fetch some gold. */
const happyHours = [
  [12, 14],
  [19, 21],
];

function happyHour([from, to]: number[]) {
  const [starttime, endtime] = [from, to].map(hour => new Date().setHours(hour, 0, 0, 0) / 1000);
  const now = Date.now() / 1000;
  return { starttime, endtime, state: now < starttime ? -1 : now < endtime ? 0 : 2, award: 1000 };
}

/** The activities of the day, as the lobby asks for them at its start. */
export const activities: Scripts = {
  // The tickets that can be won at the tables.
  7783: () => reply('TicketAct_respTicketActInfo', { LobbyConfig: { en: 0, gamelist: [] }, GameConfig: {} }),
  // Refills at the tables.
  7812: () =>
    membersReply('respPlayAwardPower', { flag: 0, info: { cnt: 3, sr: 20_000, countdown: 86_400 } }),
  7815: () => reply('respSkHourLoginInfo', happyHours.map(happyHour)),
  // The mystery gift: 0 when it is offered.
  7821: () => reply('respIsBuy_7821', { flag: 1 }),
  // What players get who have been away for long.
  7833: () => reply('respSkNatureBack_getInfo', { flag: 0 }),
  // The mascot's chat pack: 0 when it is offered.
  7840: () => reply('respSkXNLayer', { flag: 1 }),
};
