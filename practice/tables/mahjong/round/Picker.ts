import { QVLProtocol2 as ML } from '#games/mahjong/model/messages/QVLProtocol2';
import { ENUM_SPECF_POWER as Power, ENUM_GAME_STEP as Step } from '#games/mahjong/model/tiles/Constants';
import type { Message } from '#net/messages/Message';
import { type Answers, on } from '../../../gateway/answers';
import type { Player } from '../../../gateway/Player';
import { DEALT_TILES, type Hand } from '../rules/hand';
import { freeTiles, pickFirstDraw, pickHand, pickNextDraws } from '../rules/picks';
import { listOf } from './handMessages';
import type { Stage } from './Stage';

const { SPECF_POWER_ID_NONE: NONE, SPECF_POWER_ID_WALL: WALL, SPECF_POWER_ID_REQ: ASK } = Power;
const DEAL = Power.SPECF_POWER_ID_HAND | Power.SPECF_POWER_ID_DANFANG;
/** Seconds. */
const TIME_TO_PICK = 60;

/** Specified deals: where the world allows it, the players pick their tiles before the deal and their draws in play. */
export class Picker {
  readonly answers: Answers = [
    on(ML.msgSpecfHand, ({ nMahs }, { player }) => {
      const nSeat = this.stage.company.seatOf(player);
      const tiles = nMahs.slice(0, DEALT_TILES);
      const echo = new ML.msgSpecfHand({ nSeat, ...listOf(tiles) });
      this.pick(player, DEAL, hand => pickHand(hand, nSeat, tiles), echo);
    }),
    on(ML.msgSpecfDanFang, ({ nDanFang }, { player }) => {
      const nSeat = this.stage.company.seatOf(player);
      const echo = new ML.msgSpecfDanFang({ nSeat, nDanFang });
      this.pick(player, DEAL, hand => pickFirstDraw(hand, nSeat, nDanFang), echo);
    }),
    on(ML.msgSpecfReq, (_, { player }) => {
      if (this.powers.get(player) === ASK) this.offer(player, WALL);
    }),
    on(ML.msgSpecfWall, ({ nMahs }, { player }) => {
      this.pick(player, WALL, hand => pickNextDraws(hand, nMahs), new ML.msgSpecfWall(listOf(nMahs)));
    }),
    on(ML.msgSpecfEnd, (_, { player }) => void this.end(player)),
  ];
  private readonly powers = new Map<Player, number>();
  private readonly isOn: boolean;

  constructor(private readonly stage: Stage) {
    this.isOn = stage.company.world.options.pickDeals;
  }

  beforeDeal(then: () => void): void {
    if (!this.isOn) return then();
    const { stage } = this;
    const { company } = stage;
    // The replay knows nothing of this step.
    stage.step = Step.GAME_STEP_SPECF_MAH;
    company.tellAll(new ML.msgGameStep({ nStepID: stage.step }));
    for (const player of company.watching) this.offer(player, DEAL);
    stage.waits.await({ kind: stage.step, atMost: TIME_TO_PICK }, () => {
      for (const [player, power] of this.powers) if (power) this.grant(player, NONE);
      then();
    });
  }

  inPlay(player: Player): void {
    if (this.isOn) this.grant(player, ASK);
  }

  /** A refused player gets his offer back, since his client has already taken the picks off it. */
  private pick(player: Player, power: number, change: (hand: Hand) => Hand | undefined, echo: Message): void {
    const { stage } = this;
    if (this.powers.get(player) !== power) return;
    const picked = change(stage.hand);
    if (!picked) return this.offer(player, power);
    stage.hand = picked;
    stage.company.tell(player, echo);
    for (const [each, own] of this.powers) if (own === power) this.listTiles(each);
  }

  private end(player: Player): void {
    const { company, waits } = this.stage;
    const power = this.powers.get(player);
    if (power === DEAL) {
      this.grant(player, NONE);
      waits.excuse(player);
    } else if (power) {
      this.powers.set(player, ASK);
      company.tell(player, new ML.msgSpecfEnd({ nSeat: company.seatOf(player) }));
    }
  }

  private offer(player: Player, power: number): void {
    this.listTiles(player);
    this.grant(player, power);
  }

  private listTiles(player: Player): void {
    const { company, hand } = this.stage;
    company.tell(player, new ML.msgSpecfData(listOf(freeTiles(hand))));
  }

  private grant(player: Player, nPower: number): void {
    const { company } = this.stage;
    this.powers.set(player, nPower);
    company.tell(player, new ML.msgSpecfPower({ nSeat: company.seatOf(player), nPower }));
  }
}
