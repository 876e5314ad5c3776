/*
 * Prints the median time of two pieces of script: signing a request that carries a large image,
 * and pulling a full mailbox through the client's mail controller. For the second, the
 * controller's request function is replaced by one that runs the local mail script in this same
 * process.
 */
import './quiet';

import { objToStr } from '#framework/format/requestText';
import { signUrl } from '#framework/util/signedQuery';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { mailController } from '#lobby/features/profile/mail/mailController';
import { mail } from '../practice/features/profile/mail';
import { mailsOf, sendMail } from '../practice/features/profile/mail/mailbox';
import { gold } from '../practice/gateway/goods';
import { readParameters } from '../practice/gateway/parameters';
import { testWorld } from '../practice/gateway/world.fixture';

const MAILS = 200;

/**
 * The fifth of nine sorted times, so a few slow first runs do not shift it.
 */
function median(run: () => void): string {
  const times = Array.from({ length: 9 }, () => {
    const start = performance.now();
    run();
    return performance.now() - start;
  });
  return `${times.sort((a, b) => a - b)[4].toFixed(1)} ms`;
}

const image = 'aB3+'.repeat(2 ** 18).slice(1);
const sealing = median(() => signUrl({ ssid: '{0}', numid: 1, image, modelid: 1 }, 1, 'param'));
console.info(`sealing the largest photo: ${sealing} (goal: under 150)`);

const world = testWorld();
const player = world.players.known('a', 'a');
while (mailsOf(player).length < MAILS)
  sendMail(player, { subject: '比赛奖励', content: '请查收。', items: [gold(1)] });

// The script answers at once, so that the work of both ends is measured without the line.
let pages = 0;
// Has to be replaced before the first pull. The callback runs before this returns, so the mails
// can be counted right after the pull.
lobbyAwardController.onReqLobbyAward = (parameters, type, gameid = 0, callback) => {
  const data = objToStr(parameters);
  const reply = mail.scripts![type]({ data, parameters: readParameters(data), gameid, player, world });
  pages++;
  callback?.(reply!.split('|'));
};
/**
 * The counter restarts in each run, so the printed round trips are those of the last pull, not the
 * sum of nine.
 */
const pulling = median(() => {
  pages = 0;
  mailController.resetMailList();
  mailController.pullAllMails();
  if (mailController.getAllMailsInfo().length !== MAILS) throw new Error('mails are missing');
});
console.info(`pulling ${MAILS} mails: ${pulling}, and ${pages} round trips`);
