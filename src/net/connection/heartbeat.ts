import { game_cli } from '../messages/catalogue/game_cli';
import { im_cli } from '../messages/catalogue/im_cli';
import { SRS } from '../messages/catalogue/SRS';
import type { Message } from '../messages/Message';
import { Processid } from '../messages/Processid';

/** Milliseconds from one heartbeat to the next. */
const CheckActInterval = 5000;

/** A heartbeat's id in each process that has one. */
const IDS: Readonly<Record<number, number>> = {
  [Processid.srs]: SRS.MSGID.MSGID_CHECKACT,
  [Processid.game]: game_cli.GameProcessXYId.kCheckAct,
  [Processid.game140]: game_cli.GameProcessXYId.kCheckAct,
  [Processid.im]: im_cli.ClientXYID.kHeartBeat,
};

export const isHeartbeat = ({ processid, xyid }: Message): boolean => IDS[processid] === xyid;

/** Beats at every interval until it is stopped; nobody waits for an answer. */
export class Heartbeat {
  private timer?: ReturnType<typeof setTimeout>;

  constructor(private readonly beat: () => void) {}

  /** The first beat comes after a whole interval, also when it was running already. */
  start(): void {
    this.stop();
    this.timer = setTimeout(() => {
      this.start();
      this.beat();
    }, CheckActInterval);
  }

  stop(): void {
    clearTimeout(this.timer);
  }
}
