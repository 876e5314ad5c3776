import { GlobalData } from '#framework/config/globalData';
import { Hall } from '#framework/hall';

export const PublicConfig = {
  /** Colours of the buttons in message boxes. */
  COLOR_TYPE: { YELLOW: 1, GREEN: 2, BLUE: 3 },
} as const;

declare module '#framework/hall' {
  interface HallServices {
    PublicConfig: typeof PublicConfig;
  }
}

Hall.add('PublicConfig', PublicConfig);
GlobalData.addData('PublicConfig', PublicConfig);
