import { QVLProtocol2 as ML } from '#games/mahjong/model/messages/QVLProtocol2';
import { ENUM_GAME_STEP } from '#games/mahjong/model/tiles/Constants';
import type { Message } from '#net/messages/Message';
import { Timers } from '../../../gateway/Timers';
import { Acknowledgements } from '../../common/Acknowledgements';
import type { Company } from '../../common/Company';
import type { Hand } from '../rules/hand';

/** What all phases of a round work on: the hand, its timers, and the record of what everybody was told. */
export class Stage {
  step: number = ENUM_GAME_STEP.GAME_STEP_NONE;
  /** Whatever is set here ends with the hand. */
  readonly timers: Timers;
  /** By step. */
  readonly waits: Acknowledgements<number>;
  /** For the replay. */
  readonly recorded: Message[] = [];

  constructor(
    readonly company: Company,
    public hand: Hand,
  ) {
    this.timers = new Timers(company.world);
    this.waits = new Acknowledgements(company, this.timers);
  }

  /** Tells everybody, and the replay. */
  announce(...messages: Message[]): void {
    this.recorded.push(...messages);
    this.company.tellAll(...messages);
  }

  /** For what concerns a seat's concealed tiles: its owner and the replay get the `faces`, the others the `backs`. */
  confide(seat: number, faces: Message, backs: Message): void {
    this.recorded.push(faces);
    this.company.tellEach(viewer => [viewer === seat ? faces : backs]);
  }

  tell(seat: number, ...messages: Message[]): void {
    this.company.tell(this.company.table.seats[seat], ...messages);
  }

  enter(nStepID: number): void {
    this.step = nStepID;
    this.announce(new ML.msgGameStep({ nStepID }));
  }
}
