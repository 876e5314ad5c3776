import { Component, component, fields, Label, Node, stopTweens, tween } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { TableData } from '../../model/table/TableData';
import { audition, roomTitle } from './roomTitle';

/** Of the plate, with and without the multipliers. */
export const PLATE_WIDTH = { full: 468, short: 214 };

/** The heights of the plate's two rows. */
export const ROWS = { title: 346, base: 316 };

/** The room and what is at stake in it. */
@activeUIEmit
@component('TableLayer_42038')
export class TableLayer extends fields(Component, {
  corner: Node,
  plate: Node,
  roomTitle: Label,
  baseScore: Label,
  roomName: Label,
  gameZbottomInfo: Node,
  winLabel: Label,
  loseLabel: Label,
  goneLabel: Label,
  auditionScoreNode: Node,
  auditionScoreTitle: Label,
}) {
  override hears() {
    return {
      setRoomTitle: (title?: string): void => {
        this.roomTitle.text = roomTitle(title);
        this.corner.active ||= !!this.roomTitle.text;
      },
      setGameMode: (): void => this.fitMode(),
      baseScore: (base?: number): void => this.showBase(base),
      showBaseScore: (shown: boolean): void => {
        this.baseScore.node.active = shown;
      },
      gameZhang: (): void => {
        this.roomName.text = `${TableData.getGameZhang().divideCount}张分`;
      },
      gameMut: (): void => this.showMultipliers(),
      gameStart: (): void => {
        this.baseScore.node.active = true;
        this.showBase();
      },
    };
  }

  private fitMode(): void {
    const multiplies = !TableData.isClassic();
    this.gameZbottomInfo.active = multiplies;
    this.plate.width = multiplies ? PLATE_WIDTH.full : PLATE_WIDTH.short;
  }

  private showBase(base = TableData.getBase()): void {
    if (!(base > 0)) return;
    this.corner.active = true;
    const contest = audition();
    this.baseScore.text = `${contest ? '金币底分:' : '底分:'}${base}`;
    // The longer words need the whole row.
    this.roomName.node.y = contest ? ROWS.title : ROWS.base;
    this.auditionScoreNode.active = !!contest;
    this.auditionScoreTitle.text = contest?.base ?? '';
  }

  private showMultipliers(): void {
    const { winTime, loseTime, gone } = TableData.getGameMut();
    change(this.winLabel, `x${winTime}`);
    change(this.loseLabel, `x${loseTime}`);
    change(this.goneLabel, `${gone}`);
  }
}

/** A stake that changes catches the eye. */
function change(label: Label, text: string): void {
  if (label.text === text) return;
  label.text = text;
  stopTweens(label.node);
  tween(label.node).to(0.1, { scale: 1.5 }, 'quadOut').to(0.25, { scale: 1 }, 'quadInOut').start();
}

declare module '#framework/uibus/views' {
  interface Views {
    tableLayer_42038: TableLayer;
  }
}
