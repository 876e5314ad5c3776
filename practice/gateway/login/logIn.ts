import { TextEncoderGBK } from '#framework/text/gbk';
import { SrsProtocol } from '#net/connection/SrsProtocol';
import { UserType } from '#session/login/codes';
import type { PracticeLink } from '../../link/PracticeLink';
import { type Answers, on } from '../answers';
import type { GateName, Player } from '../Player';
import { passingStateOf } from '../stateOf';
import type { World } from '../World';
import { passwordIn, proofs } from './proofs';

const { ReportSRSErr, ReqPlayerPlusData, RespPlayerConnect, RespPlayerPlusData } = SrsProtocol;

const UNKNOWN_WAY = 23;
const LOGIN_ELSEWHERE = 4;

/** Answers the login with which every link begins. The client ends a link that is refused. */
export function logIn(
  request: SrsProtocol.ReqPlayerConnect,
  link: PracticeLink,
  gate: GateName,
  { notices, players, refusal }: World,
): Player | undefined {
  const [prove, flag] = proofs[request.usertype] ?? [() => undefined, UNKNOWN_WAY];
  const player = refusal ? undefined : prove(request, players);
  if (!player) {
    link.send(new RespPlayerConnect(refusal ?? { flag }));
    return;
  }
  if (gate === 'lobby') squeezeOut(player, request);
  player.links[gate] = link;
  const { account, areaid, nickname, numid, session, sex } = player;
  const more = { areaid, userid: account, sk_numid: 0, sdheadurl: player.portraitUrl || undefined };
  notices.loggingIn.tell({ player, password: passwordIn(request), ext: more });
  const ext = TextEncoderGBK(JSON.stringify(more));
  const record = { numid, areaid, sex, sessionid: session, nickname: TextEncoderGBK(nickname), ext };
  link.send(new RespPlayerConnect({ flag: RespPlayerConnect.FLAG.SUCCESS, ...record }));
  return player;
}

const deviceOf = passingStateOf((_: Player) => ({ id: '' }));

/** A player is in the lobby once. But his own client may come back before its lost link has been noticed here. */
function squeezeOut(player: Player, { usertype, identify }: SrsProtocol.ReqPlayerConnect): void {
  const device = deviceOf(player);
  const id = Buffer.from(identify).toString();
  const comesBack = usertype === UserType.session && device.id === id;
  device.id = id;
  const other = player.links.lobby;
  if (!other || comesBack) return;
  other.send(new ReportSRSErr({ flag: LOGIN_ELSEWHERE }));
  other.close();
}

export const playerData: Answers = [
  on(ReqPlayerPlusData, (_, { player: { account, headid, nickname, sex } }) => {
    const ppd = { nickname: TextEncoderGBK(nickname), userid: TextEncoderGBK(account), sex, head: headid };
    return new RespPlayerPlusData({ ppd });
  }),
];
