import { type FanList, MahFan } from '../../model/rules/MahFan';
import { ENUM_SDMFTID as Fan } from '../../model/tiles/fanIds';

/** How splendid a title is. */
export type Grade = 1 | 2 | 3 | 4;

export interface WinTitle {
  name: string;
  grade: Grade;
}

/** The fans that are worth less or more than their title shows. */
const OTHER_GRADES: Partial<Record<number, Grade>> = {
  [Fan.MFTID_QIANG_GANG_HU]: 1,
  [Fan.MFTID_GANG_PIAO]: 3,
  [Fan.MFTID_PIAO_GANG]: 3,
};

/** A grade more for each doubling. */
function gradeOf(fanId: number): Grade {
  const multiple = MahFan.get_ft_point(fanId);
  return OTHER_GRADES[fanId] ?? (multiple < 2 ? 1 : multiple < 4 ? 2 : multiple < 8 ? 3 : 4);
}

/** Of the first two fans, the one with the larger id gives the title. */
export function decidingFan(fans: FanList): number {
  return Math.max(...fans.slice(0, 2).map(({ nFanID }) => nFanID));
}

export function winTitleOf(fans: FanList): WinTitle {
  const id = decidingFan(fans);
  const hasSevenPairs = fans.slice(0, 2).some(({ nFanID }) => nFanID === Fan.MFTID_QI_DUI);
  if (id === Fan.SDMFTID_BAO_TOU && hasSevenPairs) return { name: '七对爆头', grade: 3 };
  return { name: MahFan.get_ft_name(id) || '胡了', grade: gradeOf(id) };
}
