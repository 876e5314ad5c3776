import { recordIn } from '#framework/util/jsonRecord';
import { ZW_TALK_EMOTION_XIAOLAN } from '#games/common/model/talk/talkSets';
import { CLIENT_FORWARD_SID, GLProtocol2 as GL } from '#games/mahjong/model/messages/GLProtocol2';
import { TalkConfig } from '#games/mahjong/model/talk/TalkConfig';
import { ENUM_DIALECT_TYPE as Voice } from '#games/mahjong/model/tiles/Constants';
import type { Message } from '#net/messages/Message';
import { type Answers, on } from '../../gateway/answers';
import { Player } from '../../gateway/Player';
import { EMOTION_PACK, hasDress, VOICE_PACK } from '../../gateway/props';
import type { Sitter } from '../../gateway/rooms/Table';
import { passingStateOf, stateOf } from '../../gateway/stateOf';
import { isOurPicture } from '../../gateway/web/isOurPicture';
import type { Company } from '../common/Company';

type Sayings = readonly { id: number }[];

/** What can be said, by sub-id. The mascot's sayings are for those who have the `pack`. */
const SAYINGS: Partial<Record<number, { key: string; free: Sayings; mascot: Sayings; pack: number }>> = {
  [CLIENT_FORWARD_SID.CFSID_EMOJI]: {
    key: 'emojiType',
    free: TalkConfig.ZW_TALK_EMOTION,
    mascot: ZW_TALK_EMOTION_XIAOLAN,
    pack: EMOTION_PACK,
  },
  [CLIENT_FORWARD_SID.CFSIN_QIAOPIHUA]: {
    key: 'qiaopihuaType',
    free: TalkConfig.ZW_TALK_TEXT,
    mascot: TalkConfig.ZW_TALK_TEXT_XIAOLAN,
    pack: VOICE_PACK,
  },
};
const LONGEST_CONTENT = 64;
/** Seconds. */
const BETWEEN_SAYINGS = 2.5;

const MEN = [Voice.TYPE_DIALECT_MAN, Voice.TYPE_DIALECT_MAN_OLD];
const WOMEN = [Voice.TYPE_DIALECT_WOMAN, Voice.TYPE_DIALECT_WOMAN_OLD];

const chosenVoiceOf = stateOf('mahjongVoice', (_: Player) => ({ nType: Voice.TYPE_NONE as number }));
const speakerOf = passingStateOf((_: Sitter) => ({ url: '', quietUntil: 0 }));

const isAmong = (id: unknown, sayings: Sayings): boolean => sayings.some(saying => saying.id === id);

export function voice(sitter: Sitter, nSeat: number): Message {
  const usual = sitter.sex ? MEN : WOMEN;
  const nType =
    sitter instanceof Player ? chosenVoiceOf(sitter).nType || usual[0] : usual[sitter.numid % usual.length];
  return new GL.msgDialectType({ nSeat, nType });
}

/** Only for a player whose client has named a picture. */
export function avatar(sitter: Sitter, seat: number): Message[] {
  const { url } = speakerOf(sitter);
  return url ? [new GL.msgAvaterUrl({ seat, url })] : [];
}

/** What the player may say of this, in our own words. */
function sayingIn({ sID, strContent }: GL.msgClientForward, player: Player): string | undefined {
  const kind = SAYINGS[sID];
  if (!kind || Buffer.byteLength(strContent) > LONGEST_CONTENT) return undefined;
  const id = recordIn(strContent)?.[kind.key];
  const isAllowed = isAmong(id, kind.free) || (isAmong(id, kind.mascot) && hasDress(player, kind.pack));
  return isAllowed ? JSON.stringify({ [kind.key]: id }) : undefined;
}

/** Phrases, emoji, voices and head pictures go to all, the sender too, under his true seat. */
export const chat = (company: Company): Answers => [
  on(GL.msgClientForward, (message, { player, world }) => {
    const speaker = speakerOf(player);
    const now = world.clock.exactly();
    const strContent = sayingIn(message, player);
    if (!strContent || now < speaker.quietUntil) return;
    speaker.quietUntil = now + BETWEEN_SAYINGS;
    company.tellAll(new GL.msgClientForward({ sSeat: company.seatOf(player), sID: message.sID, strContent }));
  }),

  on(GL.msgDialectType, ({ nType }, { player }) => {
    if (nType < Voice.TYPE_DIALECT_MAN || nType > Voice.TYPE_DIALECT_WOMAN_OLD) return;
    chosenVoiceOf(player).nType = nType;
    company.tellAll(voice(player, company.seatOf(player)));
  }),

  on(GL.msgAvaterUrl, ({ url }, { player, world }) => {
    if (!isOurPicture(url, world)) return;
    speakerOf(player).url = url;
    company.tellAll(...avatar(player, company.seatOf(player)));
  }),
];
