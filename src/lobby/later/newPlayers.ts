import { OFF, type OnReply, type Reply } from './answers';

/** What new players get in their first days: nothing. */
export const newPlayerAwardController = {
  init(): void {},
  getFirstAwardInfo: (answer: (reply: Reply) => void): void => answer({ code: OFF }),
};

/** The gift for players of an older package: nobody has one to take. */
export const upgradeGiftController = {
  reqUpgradeAward(_answer: OnReply): void {},
};
