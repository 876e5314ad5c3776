import { audiomanager } from '#framework/sound/audiomanager';
import { sound } from '#framework/sound/sound';
import { rankOf } from '../../model/rules/cardCode';
import { CardsType, groupSize, isJokerBomb, type Play, runLength } from '../../model/rules/cardType';
import { SoundConfig } from '../../model/SoundConfig';
import { OWN_SEAT } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';

const { soundName, sexName, basePath } = SoundConfig;

const GROUP_NAMES: Readonly<Record<string, string | undefined>> = soundName;
const RUN_NAMES = [soundName.PLAY_SHUNZI, soundName.PLAY_LIANDUI, soundName.PLAY_SANSHUN];
/** The runs of bombs that have a call of their own; the others borrow the first. */
const BOMB_RUNS = [3, 4, 5, 6];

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
