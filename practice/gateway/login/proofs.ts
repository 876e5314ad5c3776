import { VkrClientKey } from '#framework/config/servers';
import { TextDecoderGBK } from '#framework/text/gbk';
import type * as SrsProtocol from '#net/connection/srsMessages';
import { UserType } from '#session/login/codes';
import { TOLD_BY_SERVER } from '#session/login/refusals';
import { md5 } from '../../digests';
import { Guesses } from '../Guesses';
import type { Player } from '../Player';
import { accountIdentity, type Players } from '../Players';
import { deviceWith } from '../sessions';
import type { Refusal } from '../World';
import { isProven, mayResume, prove } from './devices';
import { faultOf, setFirstPassword, setPassword, TOO_MANY_GUESSES } from './passwords';

type Request = SrsProtocol.ReqPlayerConnect;
/** A refusal instead of a player says more than the usual flag. */
type Proven = Player | Refusal | undefined;
type Proof = (request: Request, players: Players) => Proven | Promise<Proven>;

const text = (bytes: Uint8Array): string => Buffer.from(bytes).toString();

/** In characters. Names are kept, and anybody can make one up. */
const LONGEST_ACCOUNT = 1000;

/** Whose account it is; a new player's, unless nobody could have such a name. */
const playerOf = (account: string, players: Players): Player | undefined =>
  account && account.length <= LONGEST_ACCOUNT ? players.known(accountIdentity(account), account) : undefined;

const strangersGuesses = new Guesses<Player>();

const byPassword: Proof = async ({ userid, password, identify }, players) => {
  const given = text(password);
  const player = given ? playerOf(TextDecoderGBK(userid), players) : undefined;
  if (!player) return;
  await setFirstPassword(player, given);
  const device = text(identify);
  const fault = await faultOf(given, player, isProven(player, device) ? undefined : strangersGuesses);
  if (fault === 'tooMany') return { flag: TOLD_BY_SERVER, msg: Buffer.from(TOO_MANY_GUESSES) };
  if (fault) return;
  prove(player, device);
  return player;
};

/** Other ways of logging in carry a session in the same field. */
export const passwordIn = ({ usertype, password }: Request): string | undefined =>
  proofs[usertype]?.[0] === byPassword ? text(password) : undefined;

/** Makes an account. Nobody, when the name is taken or impossible. */
export async function register(
  account: string,
  password: string,
  players: Players,
): Promise<Player | undefined> {
  if (players.named(account)) return;
  const player = playerOf(account, players);
  if (player) await setPassword(player, password);
  return player;
}

const byDevice: Proof = ({ identify }, players) =>
  identify.length ? players.known(`device ${text(identify)}`) : undefined;

/** A code that the client or the partner platform has signed, or else a session of that platform. */
const byPartner: Proof = ({ data }, players) => {
  const credential = text(data);
  if (!credential.startsWith('V2&')) return credential ? players.known(`partner ${credential}`) : undefined;
  const end = credential.lastIndexOf('&');
  const signed = credential.slice(0, end);
  const [, code] = /"session":"([^"]+)"/.exec(signed) ?? [];
  const isSound = code && md5(signed + VkrClientKey) === credential.slice(end + 1);
  return isSound ? players.known(`partner ${code}`) : undefined;
};

const ifNotOut = (player: Player | undefined, { identify }: Request) =>
  player && mayResume(player, text(identify)) ? player : undefined;

const bySession: Proof = (request, players) => ifNotOut(players.withSession(request.password), request);

/** What an older package of the app hands over: the player's number and the MD5 of his session's text. */
const byDigest: Proof = (request, players) => {
  const { userid, password } = request;
  const player = players.numbered(Number(TextDecoderGBK(userid)));
  const digest = text(password).toLowerCase();
  return player && deviceWith(player, digest) ? ifNotOut(player, request) : undefined;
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
