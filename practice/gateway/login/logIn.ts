import { TextEncoderGBK } from '#framework/text/gbk';
import * as SrsProtocol from '#net/connection/srsMessages';
import type { PracticeLink } from '../../link/PracticeLink';
import { type Answers, on } from '../answers';
import { type GateName, Player } from '../Player';
import { visitOf } from '../rooms/visits';
import { openSession } from '../sessions';
import type { Refusal, World } from '../World';
import { hasMovedFrom, settleOn } from './devices';
import { passwordIn, proofs } from './proofs';

const { ReportSRSErr, ReqPlayerPlusData, RespPlayerConnect, RespPlayerPlusData } = SrsProtocol;

/** In bytes. The ids of devices are kept, and anybody can make one up. */
const LONGEST_DEVICE = 1000;

const UNKNOWN_WAY = 23;
const LOGIN_ELSEWHERE = 4;

/** Answers the login with which every link begins. The client ends a link that is refused. */
export function logIn(
  request: SrsProtocol.ReqPlayerConnect,
  link: PracticeLink,
  gate: GateName,
  { players, refusal }: World,
): Player | undefined | Promise<Player | undefined> {
  const [prove, flag] = proofs[request.usertype] ?? [() => undefined, UNKNOWN_WAY];
  const decide = (proven: Player | Refusal | undefined) => {
    if (proven instanceof Player) return admit(proven, request, link, gate);
    link.send(new RespPlayerConnect(proven ?? { flag }));
  };
  const isSound = request.identify.length <= LONGEST_DEVICE;
  const proven = refusal ?? (isSound ? prove(request, players) : undefined);
  return proven instanceof Promise ? proven.then(decide) : decide(proven);
}

function admit(
  player: Player,
  request: SrsProtocol.ReqPlayerConnect,
  link: PracticeLink,
  gate: GateName,
): Player | undefined {
  // It takes a while to try a password.
  if (!link.isOpen) return;
  const device = Buffer.from(request.identify).toString();
  link.device = device;
  link.beginsVisit = !request.reconnect;
  // A phone that gets its network back doesn't take its owner from the computer on which he plays meanwhile.
  if (gate === 'lobby' && request.reconnect && hasMovedFrom(player, device, request.password))
    return sendAway(link);
  const sessionid = openSession(player, device, request.password);
  if (gate === 'lobby') {
    if (player.links.lobby) sendAway(player.links.lobby);
    settleOn(player, device, sessionid);
    // Whoever begins anew stands in the lobby, unless a table has kept his seat.
    if (!request.reconnect && !player.world.rooms.tableOf(player)) visitOf(player).room = undefined;
  }
  player.links[gate] = link;
  const { account, areaid, nickname, numid, sex, world } = player;
  const sdheadurl = world.currentUrl(player.portraitUrl) || undefined;
  const more = { areaid, userid: account, sk_numid: 0, sdheadurl };
  world.notices.loggingIn.tell({ player, password: passwordIn(request), ext: more });
  const ext = TextEncoderGBK(JSON.stringify(more));
  const record = { numid, areaid, sex, sessionid, nickname: TextEncoderGBK(nickname), ext };
  link.send(new RespPlayerConnect({ flag: RespPlayerConnect.FLAG.SUCCESS, ...record }));
  return player;
}

/** A player is in the lobby on one device, and the others are told so. */
function sendAway(link: PracticeLink): undefined {
  link.send(new ReportSRSErr({ flag: LOGIN_ELSEWHERE }));
  link.close();
}

export const playerData: Answers = [
  on(ReqPlayerPlusData, (_, { player: { account, headid, nickname, sex } }) => {
    const ppd = { nickname: TextEncoderGBK(nickname), userid: TextEncoderGBK(account), sex, head: headid };
    return new RespPlayerPlusData({ ppd });
  }),
];
