import { createHash } from 'node:crypto';
import { VkrClientKey } from '#framework/config/servers';
import { TextDecoderGBK } from '#framework/text/gbk';
import { SESSION } from '#framework/util/session';
import type { SrsProtocol } from '#net/connection/SrsProtocol';
import { UserType } from '#session/login/codes';
import type { Player } from '../Player';
import type { Players } from '../Players';
import { acceptsPassword, setPassword } from './passwords';

type Request = SrsProtocol.ReqPlayerConnect;
type Proof = (request: Request, players: Players) => Player | undefined;

const text = (bytes: Uint8Array): string => Buffer.from(bytes).toString();
const md5 = (value: string): string => createHash('md5').update(value).digest('hex');

const byPassword: Proof = ({ userid, password }, players) => {
  const account = TextDecoderGBK(userid);
  const given = text(password);
  if (!account || !given) return;
  const player = players.known(`account ${account}`, account);
  return acceptsPassword(player, given) ? player : undefined;
};

/** Other ways of logging in carry a session in the same field. */
export const passwordIn = ({ usertype, password }: Request): string | undefined =>
  proofs[usertype]?.[0] === byPassword ? text(password) : undefined;

/** Makes an account. Nobody, when the name is taken. */
export function register(account: string, password: string, players: Players): Player | undefined {
  if (players.named(account)) return;
  const player = players.known(`account ${account}`, account);
  setPassword(player, password);
  return player;
}

const byDevice: Proof = ({ identify }, players) =>
  identify.length ? players.known(`device ${text(identify)}`) : undefined;

/** A code that the client or the partner platform has signed, or else a session of that platform. */
const byPartner: Proof = ({ data }, players) => {
  const credential = text(data);
  const [, signed, code, digest] = /^(V2&.*?"session":"([^"]+)".*)&(\w+)$/s.exec(credential) ?? [];
  const isSound = signed
    ? md5(signed + VkrClientKey) === digest
    : credential && !credential.startsWith('V2&');
  return isSound ? players.known(`partner ${code ?? credential}`) : undefined;
};

const bySession: Proof = ({ password }, players) => players.withSession(password);

/** What an older package of the app hands over: the player's number and the MD5 of his session's text. */
const byDigest: Proof = ({ userid, password }, players) => {
  const player = players.numbered(Number(TextDecoderGBK(userid)));
  const isHis = player && md5(SESSION.sessionEncode(player.session)) === text(password).toLowerCase();
  return isHis ? player : undefined;
};

const WRONG_PASSWORD = 4;
const FAILED = 23;
const EXPIRED = 72;

/** How a player proves who he is, by user type, and the flag with which he is refused. */
export const proofs: Readonly<Record<number, readonly [Proof, flag: number]>> = {
  [UserType.userid]: [byPassword, WRONG_PASSWORD],
  [UserType.ptid]: [byPassword, WRONG_PASSWORD],
  [UserType.identify]: [byDevice, FAILED],
  [UserType.vkr]: [byPartner, FAILED],
  [UserType.session]: [bySession, EXPIRED],
  [UserType.sessionMD5]: [byDigest, EXPIRED],
};
