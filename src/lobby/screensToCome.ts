import type { Hearing } from '#framework/uibus/views';

// What the lobby already opens and calls of features that are still to be built. Whoever builds a screen deletes its
// lines here, so that this list shrinks to nothing.

type ContestScreens =
  | 'ExchangeLayer'
  | 'daJiangSai'
  | 'topMatchTips'
  | 'auditionRankLayer'
  | 'auditionHelpLayer'
  | 'shuangKouRankLayer'
  | 'shuangKouHelpLayer';

declare module '#framework/ui/names' {
  interface UINames extends Record<ContestScreens, true> {}
}

declare module '#framework/uibus/views' {
  interface Views {
    topMatchTips: { showMsg(text: string): void };
    auditionRankLayer: Hearing<{ updateApply(): void }> & { onRestData(): void };
    auditionHelpLayer: { onCheckPanel(page: number): void };
  }
}
