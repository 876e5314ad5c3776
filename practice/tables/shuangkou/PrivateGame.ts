import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import type { Message } from '#net/messages/Message';
import type { Player } from '../../gateway/Player';
import type { Sitter } from '../../gateway/rooms/Table';
import { stateOf } from '../../gateway/stateOf';
import type { World } from '../../gateway/World';
import type { Company } from '../common/Company';
import { NO_BONUS } from '../common/house';
import { closeRoom } from '../common/leaving';
import type { Hand } from './rules/hand';
import type { RoomRules } from './rules/roomRules';
import type { Score } from './rules/score';
import { SEATS, sum } from './rules/seats';
import type { Settlement, Stakes } from './stakes';

/** Clients keep their records under a game's id, also when the servers start afresh: hence the time. */
const idsIn = stateOf('privateCardGames', ({ clock }: World) => ({ last: clock.now() * 1000 }));

/** The hands of a private room, which are played for points. */
export class PrivateGame implements Stakes {
  isOver = false;
  private readonly id: number;
  /** Partners change places, so the scores are kept in the order of the first hand's seats. */
  private columns: Sitter[] = [];
  private readonly rows: number[][] = [];

  constructor(
    private readonly company: Company,
    private readonly rules: RoomRules,
  ) {
    this.id = ++idsIn(company.world).last;
  }

  get binds(): boolean {
    return this.company.table.isClosed && !this.isOver;
  }

  money(sitter: Sitter) {
    const column = this.columns.indexOf(sitter);
    const total = sum(this.rows.map(row => row[column]));
    return { nPlayTypeScore: total };
  }

  show(player: Player): void {
    const { areaid, numid } = this.company.table.owner;
    const host = new GL.msgBoxRoomHost({ nAreadID: areaid, nNumid: numid });
    this.company.tell(player, ...this.leavers(), this.recordList(), host);
  }

  settle(_: Hand, { scores }: Score): Settlement {
    const { company, rows } = this;
    if (!rows.length) this.columns = company.sitters;
    const row = this.columns.map(sitter => scores[company.seatOf(sitter)]);
    rows.push(row);
    this.isOver = rows.length >= this.rules.nMaxRound;
    if (this.isOver) company.noteTotals();
    return {
      iScore: scores,
      replayScore: row,
      nYXBD: SEATS.map(() => 0),
      bonuses: SEATS.map(() => NO_BONUS),
      news: [this.recordList()],
    };
  }

  left(player: Player): void {
    // The final board reads the seats.
    if (this.isOver) return;
    if (player === this.company.table.owner) this.dismiss();
    else this.company.tellAll(this.company.farewell(player));
  }

  /** Ends the game with the hands that have been finished; without any there is no board to stay for. */
  dismiss(): void {
    const { company } = this;
    if (this.isOver) return;
    this.isOver = true;
    company.ready.clear();
    if (!this.rows.length) return closeRoom(company);
    company.noteTotals();
    company.tellAll(this.recordList());
  }

  /** Those who have played and are gone belong on the final board, which reads the seats. */
  private leavers(): Message[] {
    const { columns, company } = this;
    const free = company.table.seats.flatMap((sitter, seat) => (sitter ? [] : seat));
    const gone = columns.filter(sitter => company.seatOf(sitter) < 0);
    return gone.map((sitter, i) => Object.assign(company.playerData(sitter), { nSeat: free[i] }));
  }

  /** A list that is full opens the final board. */
  private recordList(): Message {
    const { columns, rows } = this;
    const numid = columns.map(sitter => sitter.numid);
    return new GL.msgBoxRecordList({
      nCurRound: rows.length,
      nMaxRound: this.isOver ? rows.length : this.rules.nMaxRound,
      boxRecord: rows.map(score => ({ numid, score })),
      nBoxRoomUID: this.id,
    });
  }
}
