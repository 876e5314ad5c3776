import * as read from '#framework/format/read';

/** The one script that answers everything about roles. */
export const ROLE_SCRIPT = 7777;
export const ROLE_SHOP = 1165;

/** A reply counts only with the flag that belongs to its name. */
export const RoleFlag = {
  awarded: 4,
  notAwarded: 5,
  loginVoices: 6,
  roleVoices: 7,
  awardState: 8,
  sale: 9,
  bonus: 10,
  skills: 11,
} as const;

export const readRoleReply = read.record({ flag: read.code, info: read.later });

/** `id` is the product's; `st` and `et` are local times, or empty. Prices are in yuan. */
const readSaleRow = read.record({
  id: read.number,
  st: read.text,
  et: read.text,
  ext: read.record({ propId: read.code, price: read.number, salePrice: read.number }),
});
export type SaleRow = read.Read<typeof readSaleRow>;
export const readSales = read.list(read.record({ list: read.optional(read.list(readSaleRow)) }));

const readSkillValue = read.partial({ valRate: read.number });
export type SkillValue = read.Read<typeof readSkillValue>;
export const readSkills = read.list(read.record({ id: read.number, skill: read.list(readSkillValue) }));

export const readAwardState = read.record({ isGet: read.boolean });
export const readAward = read.record({ props: read.table(read.number) });
export const readBonuses = read.list(
  read.record({ roleId: read.number, skillId: read.number, bonus: read.number }),
);

const readWeightedLine = read.record({
  /** "t" for a period of the day, "n" at any time, "g" for one edition, "e" silence. */
  t: read.text,
  /** The period or the edition. */
  p: read.text,
  /** The weight. */
  s: read.number,
  /** Among which recordings: "c" the common ones, "l" the lobby's, "h" the login's. */
  e: read.text,
  /** Its number there. */
  n: read.number,
});
export type WeightedLine = read.Read<typeof readWeightedLine>;

const lines = read.list(readWeightedLine);
export const readVoices = read.list(read.record({ id: read.number, loginScale: lines, hall: lines }));
export type RoleVoices = read.Read<typeof readVoices>[number];
