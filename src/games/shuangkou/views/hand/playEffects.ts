import type { Point } from '#engine';
import { audiomanager } from '#framework/sound/audiomanager';
import { sound } from '#framework/sound/sound';
import { tell } from '../../model/bus';
import { MAX_PLAYER } from '../../model/gameDefine';
import { rankOf } from '../../model/rules/cardCode';
import {
  CardsType,
  getCardLine,
  groupSize,
  isBombType,
  isJokerBomb,
  type Play,
  runLength,
} from '../../model/rules/cardType';
import { playEffect, SoundConfig } from '../../model/SoundConfig';
import { OWN_SEAT } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';
import type { CardView } from '../cards/CardView';

const { soundName, sexName, basePath } = SoundConfig;

const GROUP_NAMES: Readonly<Record<string, string | undefined>> = soundName;
const RUN_NAMES = [soundName.PLAY_SHUNZI, soundName.PLAY_LIANDUI, soundName.PLAY_SANSHUN];
/** The runs of bombs that have a call of their own; the others borrow the first. */
const BOMB_RUNS = [3, 4, 5, 6];

/** From so many lines a bomb singes its target's head, and from so many it roars. */
const [SINGES, ROARS] = [7, 8];

export function linesOf({ cards, type }: Play): number {
  if (isJokerBomb(type)) return type - CardsType.CT_0_KING;
  return runLength(type) > 1 ? getCardLine(type) : cards.length;
}

/** `beaten` is the server seat whose play lay there before, and `doubling` what a doubled bomb counts. */
export function showEffects(
  seat: number,
  play: Play,
  beaten: number,
  doubling: number,
  view: CardView,
): void {
  const size = groupSize(play.type);
  if (isBombType(play.type)) showBomb(seat, play, beaten, doubling, view);
  else if (runLength(play.type) > 1) {
    tell('effectLayer', 'showShun', seat, size);
    if (size > 1) playEffect(SoundConfig.jieMeiDuiEffect);
  }
}

function showBomb(seat: number, play: Play, beaten: number, doubling: number, view: CardView): void {
  const target = beaten === MAX_PLAYER ? OWN_SEAT : TableData.seatToLocal(beaten);
  const lines = linesOf(play);
  tell('effectLayer', 'showBomb', seat, lines, target, (at: Point, isOnOwnSeat: boolean) => {
    if (!view.isValid) return;
    if (seat !== target && !isOnOwnSeat) view.plays[target].blow(at);
    if (TableData.getIsDoubleBomb() && doubling > 0) tell('aniLayer', 'playDoubleBombAni', seat, doubling);
  });
  playEffect(lines >= ROARS ? SoundConfig.bombEightH : SoundConfig.bombEightL);
  tell('effectLayer', 'showXian', seat, lines, target);
  if (lines >= SINGES) tell('playerInfo', 'showBombAni', target, true);
}

/** The file that calls a play out, if there is one. */
export function callName({ cards, type }: Play): string | undefined {
  if (isJokerBomb(type))
    return type === CardsType.CT_3_KING ? soundName.PLAY_SANWANG : soundName.PLAY_TIANWANG;
  const [size, length] = [groupSize(type), runLength(type)];
  if (length > 1)
    return (
      RUN_NAMES[size - 1] ?? soundName.PLAY_LIANZHA + (BOMB_RUNS.includes(length) ? length : BOMB_RUNS[0])
    );
  const name = GROUP_NAMES[`PLAY_${size}_ZHANG`];
  return name && name + Math.min(...cards.map(rankOf));
}

export function callOut(seat: number, play: Play): void {
  const name = callName(play);
  if (!name || !audiomanager.getAudioEnable()) return;
  const sex = seat === OWN_SEAT ? Number(audiomanager.getTones()) : TableData.getPlayerSex(seat);
  const dialect =
    audiomanager.getDubName(audiomanager.getDubs()) ?? audiomanager.getDubName(SoundConfig.dubType.TYPE_PT);
  sound.playEffect(
    `${basePath}${dialect}/${sexName[sex] ?? sexName[0]}${name}`,
    false,
    SoundConfig.bundleDialectName,
  );
}
