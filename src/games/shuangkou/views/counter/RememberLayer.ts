import { Component, component, fields, Label, Node } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { popOrHide } from '#games/common/views/popIn';
import { type Cards, CardValue, faceOf, strCardValue } from '../../model/rules/cardCode';
import { playEffect, SoundConfig } from '../../model/SoundConfig';
import { OWN_SEAT, SEATS } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';

const { CV_A, CV_2, CV_SJ, CV_BJ } = CardValue;

/** The counter's columns, strongest first. */
export const COUNTED_FACES = [CV_BJ, CV_SJ, CV_2, CV_A, 13, 12, 11, 10, 9, 8, 7, 6, 5, 4, 3];

/** How many cards of a face the two packs hold besides those that were seen. */
const unseen = (face: number, seen: Cards): number =>
  (face >= CV_SJ ? 2 : 8) - seen.filter(card => faceOf(card) === face).length;

/** A seat's plays, newest first, without suits and passes. */
export function recordLine(plays: readonly Cards[]): string {
  const written = plays
    .filter(play => play.length)
    .map(play => play.map(card => strCardValue[faceOf(card)]).join(''));
  return `${written
    .reverse()
    .map(play => `${play}  `)
    .join('')} `;
}

/** The record is as wide as the counter until a line needs more. Its lines begin behind the seats' names. */
export const RECORD = { width: 468, indent: 70 };

/** Four of a kind can still be a bomb. */
const colorOf = (left: number): string => (left >= 4 ? '#D32F27' : left > 0 ? '#3A2414' : '#BBA784');

/** The card counter, with the record of all plays that folds out below it. */
@activeUIEmit
@component('RememberLayer_42038')
export class RememberLayer extends fields(Component, {
  txtNum: [Label],
  outCardNum: [Label],
  memberLayout: Node,
  outCardNumBg: Node,
  memberBtn: Node,
  memberUpBtn: Node,
}) {
  override hears() {
    return {
      resetUI: (): void => this.reset(),
      enableRemember: (): void => {
        this.node.active = true;
        this.count();
      },
      updateMember: (): void => this.count(),
      updateOutRecord: (seat: number, plays?: readonly Cards[]): void => plays && this.record(seat, plays),
    };
  }

  override start(): void {
    this.count();
  }

  onBtnRecordShow(): void {
    playEffect(SoundConfig.click);
    this.unfold(true);
  }

  onBtnRecordClose(): void {
    this.unfold(false);
  }

  private unfold(open: boolean): void {
    popOrHide(this.memberLayout, open);
    this.memberUpBtn.active = open;
    this.memberBtn.active = !open;
  }

  private reset(): void {
    this.count();
    for (const seat of SEATS) this.record(seat, []);
  }

  private count(): void {
    // In a replay all hands lie open, and need the room.
    if (!TableData.getEnableRememberCard() || TableData.isFupanMode()) {
      this.node.active = false;
      return;
    }
    const seen = [...TableData.getAllOutCard(), ...TableData.getHandCards(OWN_SEAT)];
    COUNTED_FACES.forEach((face, column) => {
      const left = unseen(face, seen);
      Object.assign(this.txtNum[column], { text: left, color: colorOf(left) });
    });
  }

  private record(seat: number, plays: readonly Cards[]): void {
    if (!SEATS.includes(seat)) return;
    this.outCardNum[seat].text = recordLine(plays);
    const longest = Math.max(...this.outCardNum.map(line => line.node.width));
    this.outCardNumBg.width = Math.max(RECORD.width, RECORD.indent + longest);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    rememberLayer_42038: RememberLayer;
  }
}
