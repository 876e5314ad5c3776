import type * as read from '#framework/format/read';
import { MINUTE } from '../../../gateway/clock';
import { Guesses, TOO_OFTEN } from '../../../gateway/Guesses';
import type { Player } from '../../../gateway/Player';
import { passingStateOf } from '../../../gateway/stateOf';
import type { World } from '../../../gateway/World';
import { accepted, refused } from '../../../gateway/web/forPlayer';
import { faultIn } from '../common/personalDetails';
import { bonusesOf } from './bonuses';

const VALID_FOR = 5 * MINUTE;
const PAUSE = 30;
const CODE_DIGITS = 6;

const guesses = new Guesses<Player>();

/** The latest text message to a player. No phone gets it: the contests' page shows it. A used code is empty. */
export const smsOf = passingStateOf((_: Player) => ({ mobile: '', code: '', sentAt: -Infinity }));

export const textMessages = ({ players }: World): string[] =>
  players.present
    .map(smsOf)
    .filter(({ code }) => code)
    .map(({ mobile, code }) => `Text message to …${mobile.slice(-4)}: ${code}`);

const ageOfSms = (player: Player): number => player.world.clock.now() - smsOf(player).sentAt;

export function sendCode(player: Player, mobile: string) {
  const { clock, random } = player.world;
  const fault = faultIn({ mobile });
  if (fault) return refused(fault);
  if (ageOfSms(player) < PAUSE) return refused('验证码发送太频繁，请稍后再试');
  Object.assign(smsOf(player), {
    mobile,
    code: Array.from({ length: CODE_DIGITS }, () => random.int(10)).join(''),
    sentAt: clock.now(),
  });
  return accepted();
}

export function bindMobile(player: Player, mobile: string, code: string) {
  if (!guesses.allows(player)) return refused(TOO_OFTEN);
  const sms = smsOf(player);
  if (!code || code !== sms.code || mobile !== sms.mobile) return refused('验证码不正确');
  if (ageOfSms(player) > VALID_FOR) return refused('验证码已过期，请重新获取');
  sms.code = '';
  guesses.forget(player);
  bonusesOf(player).hasReminder = true;
  // The client closes its form on any data.
  return accepted<typeof read.later>({});
}
