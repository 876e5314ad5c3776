import { Component, component, fields, Node } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { tell } from '../../model/bus';
import { ALL_SEATS, OWN_LOCAL_SEAT } from '../../model/config/seats';
import { gameController2 } from '../../model/controllers/gameController2';
import type { Separation } from '../../model/rules/waits';
import { callOut, playSound } from '../../model/sounds/play';
import { SoundConfig } from '../../model/sounds/SoundConfig2';
import { TableData2 } from '../../model/table/TableData2';
import { ENUM_ACTION_POWER, START_FLAG } from '../../model/tiles/Constants';
import type { MahComb } from '../../model/tiles/MahComb';
import { isFull } from '../../model/tiles/MahRuleUtil';
import type { Tile } from '../../model/tiles/tiles';
import { OWN_VIEW, viewOfLocal, viewOfSeat } from '../tiles/seatViews';
import { dealSeconds } from '../tiles/ways';
import { CardView2 } from './CardView2';
import { areHandsShown, dealtHandOf, discardsOf, handOf, knownJoker, laidHandOf, meldsOf } from './fromTable';
import { HandInput } from './HandInput';
import { OwnDraw } from './OwnDraw';
import { OwnTurn } from './OwnTurn';
import { Pending } from './Pending';
import { showDiscard, showMeld } from './showMoves';
import { TakeHu } from './TakeHu';

const FULL_HAND = 14;
/** Seconds for which the dealt tiles stand as they fell. */
const SORT_AFTER = 0.5;

type Seated = { nSeat: number };
type Move = Seated & { nMah: Tile };

/** Runs a hand on the screen: after every event it lays the rows as the model has them. */
@activeUIEmit
@component('DealCard_42092')
export class DealCard extends fields(Component, { cardView: CardView2, touchArea: Node, takeHu: TakeHu }) {
  private turn!: OwnTurn;
  private input!: HandInput;
  private pending!: Pending;
  private ownDraw!: OwnDraw;
  private isDealToCome = false;

  override hears() {
    return {
      clear: (): void => this.clear(),
      startGame: (flag: number): void => this.startHand(flag === START_FLAG.newHand),
      playerStart: (local: number, _isReady: boolean): void => {
        if (local === OWN_LOCAL_SEAT) this.startHand(false);
      },
      wallMah: (_isResumed: boolean): void => this.cardView.layWall(TableData2.getWallData()),
      playerMah: ({ nSeat }: Seated): void => this.laySeat(viewOfSeat(nSeat)),
      playerBack: ({ nSeat }: Seated): void => this.laySeat(viewOfSeat(nSeat)),
      outMah: ({ nSeat }: Seated): void =>
        void this.cardView.layDiscards(viewOfSeat(nSeat), discardsOf(viewOfSeat(nSeat))),
      joker: (_message: object): void => this.joker(),
      takeFirst: (): void => {
        gameController2.sendWaitEnd();
        this.turn.testtwait();
      },
      relinkEnter: (_message: object): void => this.resume(),
      takeMah: (move: Move): void => this.takeMah(viewOfSeat(move.nSeat), move.nMah),
      playMah: (move: Move): void => this.playMah(move),
      action: (local: number, meld: MahComb): void => this.action(viewOfLocal(local), meld),
      playLmts: (seat: number, banned: Tile[]): void => this.ban(viewOfSeat(seat), banned),
      setPower: (local: number, powers: number[]): void => {
        if (local !== OWN_LOCAL_SEAT) this.turn.mayDiscard = false;
        else if (powers.includes(ENUM_ACTION_POWER.POWER_ID_PLAY)) this.turn.allowDiscard();
      },
      showCardActTip: (tiles: readonly Tile[]): void => this.turn.offer(tiles),
      setTipCur: (_discards: Tile[], ready: Map<Tile, Separation[]>): void => this.turn.setTipCur(ready),
      testting: (isReady: boolean, wins: Separation[]): void => {
        this.ownDraw.winningTiles = isReady ? wins.map(({ take }) => take) : [];
      },
      hu: (_local: number): void => this.turn.cleartwait(),
      endGame: (): void => this.endGame(),
      initOutCardType: (): void => this.input.initOutCardType(),
      eventShow: (): void => {
        this.pending.finish();
        this.cardView.stopAllAction();
      },
    };
  }

  override onLoad(): void {
    this.turn = new OwnTurn(this.cardView);
    this.pending = new Pending(this);
    this.ownDraw = new OwnDraw(this.cardView, this.turn, this.pending, this.takeHu);
  }

  override start(): void {
    this.input = new HandInput(this.touchArea, this.cardView.ownHand, this.turn);
  }

  private clear(): void {
    this.pending.drop();
    this.ownDraw.endEffect();
    this.cardView.clearAllCards();
    this.turn.reset();
  }

  private startHand(isDealToCome: boolean): void {
    this.clear();
    this.isDealToCome = isDealToCome;
    this.cardView.layWall();
  }

  private laySeat(view: number): void {
    this.cardView.layMelds(view, meldsOf(view));
    if (areHandsShown()) return;
    this.pending.finish();
    const hand = this.isDealToCome ? dealtHandOf(view) : handOf(view);
    this.cardView.layHand(view, hand);
    if (view !== OWN_VIEW) return;
    this.turn.choose();
    this.turn.mayDiscard = isFull(hand.tiles);
  }

  /** A new hand falls in the order of the deal, and is then sorted. */
  private joker(): void {
    const isDeal = this.isDealToCome;
    this.isDealToCome = false;
    this.pending.finish();
    for (const view of ALL_SEATS) {
      this.cardView.layHand(view, isDeal ? dealtHandOf(view) : handOf(view), isDeal ? 'deal' : 'none');
      this.cardView.layDiscards(view);
    }
    if (!isDeal) return;
    const sorted = ALL_SEATS.map(view => handOf(view, false));
    this.pending.after(dealSeconds(FULL_HAND) + SORT_AFTER, () => {
      for (const view of ALL_SEATS) this.cardView.layHand(view, sorted[view], 'sort');
    });
  }

  private resume(): void {
    const discarder = TableData2.getJustSeat();
    const isStillThere = TableData2.getOutMahs(discarder).at(-1) === TableData2.getJustPlayMah();
    if (isStillThere) this.cardView.setLastOutCardTip(viewOfSeat(discarder));
    if (isFull(handOf(OWN_VIEW).tiles)) this.turn.testtwait();
    else this.turn.testTing();
  }

  /** Whatever was under way or on offer is over with the next move. */
  private beginMove(): void {
    this.pending.finish();
    this.turn.offer([]);
    tell('actionLayer', 'withdraw');
  }

  private takeMah(view: number, tile: Tile): void {
    this.beginMove();
    if (view === OWN_VIEW) this.ownDraw.begin(tile);
    else {
      this.cardView.layHand(view, handOf(view), 'draw');
      this.turn.testtwait();
    }
  }

  private playMah({ nSeat, nMah }: Move): void {
    const view = viewOfSeat(nSeat);
    this.beginMove();
    showDiscard(this.cardView, view, nMah);
    this.turn.cleartwait();
    if (view === OWN_VIEW) {
      this.turn.mayDiscard = false;
      this.turn.choose();
      this.ban(view, []);
      this.turn.testTing();
    }
    if (view === OWN_VIEW || !TableData2.isFupanMode()) {
      if (nMah === knownJoker()) tell('actionLayer', 'piao', TableData2.seatToLocal(nSeat));
      playSound(SoundConfig.AUDIO_EFFECT_TPMJ_PLAY_MAH);
    }
    callOut(nSeat, nMah);
  }

  private action(view: number, meld: MahComb): void {
    this.beginMove();
    this.turn.choose();
    showMeld(this.cardView, view, meld);
    if (view !== OWN_VIEW) return;
    this.turn.mayDiscard = true;
    this.turn.testtwait();
  }

  private ban(view: number, banned: Tile[]): void {
    if (view !== OWN_VIEW) return;
    const { ownHand } = this.cardView;
    if (banned.includes(ownHand.marks.chosen?.tile ?? 0)) this.turn.choose();
    ownHand.mark({ banned });
  }

  private endGame(): void {
    this.beginMove();
    this.turn.choose();
    this.turn.reset();
    for (const view of ALL_SEATS) this.cardView.layHand(view, laidHandOf(view), 'layDown');
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    dealCard_42092: DealCard;
  }
}
