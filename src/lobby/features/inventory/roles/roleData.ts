import { UniquePackageName } from '#framework/config/edition';
import { GameConfig } from '#framework/config/gameConfig';
import { Format } from '#framework/format/format';
import { Hall } from '#framework/hall';
import { visitState } from '#session/visit';
import { MASCOT, RoleConfig } from './roleConfig';
import type { RoleVoices, SaleRow, SkillValue, WeightedLine } from './roleReplies';
import type { VoiceLine } from './voiceLines';

type ByRole<T> = Record<number, T | undefined>;

/** With its times in ms. */
type Sale = SaleRow & { startTime: number | null; endTime: number | null };

export interface SaleInfo {
  info: Partial<Sale>;
  /** The ms that a timed sale still runs. */
  validTime?: number;
}

/** A voice line as the running edition has it. */
export interface SpokenLine {
  tip: string;
  path?: string;
}

const isRunning = ({ startTime, endTime }: Sale): boolean =>
  startTime !== null && endTime !== null && startTime <= Date.now() && Date.now() <= endTime;

function ofThisEdition(lines: VoiceLine[] = []): SpokenLine[] {
  const code = UniquePackageName[GameConfig.skinId];
  return lines.flatMap(({ tip, path }) => {
    const text = tip[code] ?? tip.common;
    return text ? [{ tip: text, path: path[code] ?? path.common }] : [];
  });
}

/** The player's roles. The mascot keeps it in step with the server. */
export class RoleData {
  static new = (): RoleData => roleData;

  /** 0 until the mascot knows it. */
  useId = 0;
  /** The one on the role screen. */
  selectRoleId = MASCOT;
  /** Of the role screen's lists: 0 the login's lines, 1 the lobby's. */
  selectSoundType = 0;
  /** The card table lights the cards of a bomb that is raised. */
  isOpenBombUpTip = false;

  private readonly lvs: ByRole<number> = {};
  private readonly lvsTotal: ByRole<number> = {};
  private readonly qualitys: ByRole<number> = {};
  private readonly awardStateArr: ByRole<boolean> = {};
  private readonly resultBonus: ByRole<number> = {};
  private readonly skillVal: ByRole<SkillValue[]> = {};
  private readonly roleSoundConfig: ByRole<RoleVoices> = {};
  private saleList: Sale[] = [];

  setLv(level: number, roleId = 0): void {
    this.lvs[roleId] = level;
  }
  getLv(roleId = 0): number {
    return this.lvs[roleId] ?? 0;
  }

  setTotalLv(level: number, roleId = 0): void {
    this.lvsTotal[roleId] = level;
  }
  getTotalLv(roleId = 0): number {
    return this.lvsTotal[roleId] ?? 0;
  }

  setQuality(quality: number, roleId = 0): void {
    this.qualitys[roleId] = quality;
  }
  getQuality(roleId = 0): number {
    return this.qualitys[roleId] ?? 0;
  }

  getIdxById(roleId: number): number | undefined {
    return RoleConfig.role[roleId]?.idx;
  }

  setAwardState(roleId: number, isClaimed: boolean): void {
    this.awardStateArr[roleId] = isClaimed;
  }
  getAwardState(roleId: number): boolean {
    return this.awardStateArr[roleId] ?? false;
  }

  setResultBonus(roleId: number, gold: number): void {
    this.resultBonus[roleId] = gold;
  }
  getResultBonus(roleId: number): number {
    return this.resultBonus[roleId] ?? 0;
  }

  setSkillVal(roleId: number, values: SkillValue[]): void {
    this.skillVal[roleId] = values;
  }
  getSkillVal(roleId: number, index: number): SkillValue | undefined {
    return this.skillVal[roleId]?.[index];
  }

  /** The role in use on the player card, 480 x 660 in the bundle "hall". */
  getCenterRolePic(): string | undefined {
    return RoleConfig.role[this.useId]?.pic.center;
  }

  setSaleList(rows: SaleRow[]): void {
    const { dateStr2TimeTamp } = Format;
    this.saleList = rows.map(row => ({
      ...row,
      startTime: dateStr2TimeTamp(row.st),
      endTime: dateStr2TimeTamp(row.et),
    }));
  }

  /** The first offer of a role that has no times, or runs now. */
  getSaleInfo(propId: number): SaleInfo {
    for (const info of this.saleList.filter(({ ext }) => ext.propId === propId)) {
      if (info.startTime === null || info.endTime === null) return { info };
      if (isRunning(info)) return { info, validTime: info.endTime - Date.now() };
    }
    return { info: {} };
  }

  /** Only the first row counts. */
  isSaleActive(): boolean {
    return this.saleList.slice(0, 1).some(isRunning);
  }

  setRoleSoundConfig(voices: RoleVoices[]): void {
    for (const ofRole of voices) this.roleSoundConfig[ofRole.id] = ofRole;
  }
  getRoleLoginSound(roleId = this.useId): WeightedLine[] | undefined {
    return this.roleSoundConfig[roleId]?.loginScale;
  }
  getRoleHallSound(roleId = this.useId): WeightedLine[] | undefined {
    return this.roleSoundConfig[roleId]?.hall;
  }

  getSoundLoginList(roleId: number): SpokenLine[] {
    return ofThisEdition(RoleConfig.role[roleId]?.sound.loginList);
  }
  getSoundHallList(roleId: number): SpokenLine[] {
    return ofThisEdition(RoleConfig.role[roleId]?.sound.hallList);
  }

  /** By `selectSoundType`. */
  getAllSoundList(roleId: number): SpokenLine[][] {
    return [this.getSoundLoginList(roleId), this.getSoundHallList(roleId)];
  }
}

export const roleData = visitState(() => new RoleData());

declare module '#framework/hall' {
  interface HallServices {
    roleData: RoleData;
  }
}

Hall.add('roleData', roleData);
