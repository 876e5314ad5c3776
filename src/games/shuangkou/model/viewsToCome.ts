// The table's views that are not built yet, by what they are told. Whoever builds one takes its entries out.

import type { Hearing } from '#framework/uibus/views';

declare module '#framework/uibus/views' {
  interface Views {
    bigMatchLayer_42038: Hearing<{ gameStart(): void; txtBombNonusShow(shown: boolean): void }>;
  }
}
