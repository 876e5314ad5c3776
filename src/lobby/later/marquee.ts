/** A line for the marquee. */
export interface HorseData {
  horseType: string;
  msg: string;
}

/** The marquee: nothing is shown, and lines are not kept. */
export const runHorseController = {
  getHadInit: (): boolean => false,
  startShowHorse(): void {},
  addHorseData(_line: HorseData): void {},
};
