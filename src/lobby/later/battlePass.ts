import { OFF, type OnReply } from './answers';

interface PassState {
  season: number;
  /** 1 while it runs. */
  status: number;
  reddot: number;
}

/** The season's battle pass: none runs. */
export const rivEvivEdavController = {
  getReddot: (answer: OnReply<PassState>): void => answer(OFF),
};
