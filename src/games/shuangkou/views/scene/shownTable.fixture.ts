import { pointer, toScene } from '#engine';
import type { Stage } from '#gallery/sample';
import { openLayer } from '#games/common/model/layers';
import { tell } from '../../model/bus';
import { GLProtocol as GL } from '../../model/messages/GLProtocol';
import { dealEvents } from '../../model/presenter/deal';
import { playEvents } from '../../model/presenter/play';
import { OWN_SEAT, SEATS } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';
import { CardView } from '../cards/CardView';
import { fillTable, SEATS_WITH_A_PLAY } from '../table.fixture';

/** Waits for the scene's layers and its presenter, which empties the model, and then has the players sit down. */
export async function showPlayers({ node, pass }: Stage, fill: () => unknown): Promise<void> {
  for (let waited = 0; waited < 50 && !node.find('gameCenter'); waited++) await pass(100);
  await pass(300);
  fill();
  openLayer('buttonLayer');
  for (const seat of SEATS)
    tell(['playerPanel', 'playerInfo'], 'playerEnter', seat, TableData.getPlayerByLocalSeat(seat));
  tell('matchLayer', 'resetUI');
  tell('menuLayer', 'showChangeBtn', true);
  tell('tableLayer', 'setRoomTitle', '双扣');
  tell('tableLayer', 'baseScore', TableData.getBase());
  tell('tableLayer', 'gameZhang');
}

export function showStart(): void {
  tell(['playerInfo', 'playerPanel', 'dealCardLayer', 'tableLayer', 'buttonLayer'], 'gameStart');
}

/** The whole table as `fillTable` and then `change` leave the model. */
export async function showMidHand(stage: Stage, change?: () => void): Promise<void> {
  await showPlayers(stage, fillTable);
  change?.();
  showStart();
  tell('tableLayer', 'gameMut');
  tell('playerInfo', 'updateGone', OWN_SEAT, 6);
  tell('rememberLayer', 'enableRemember');
  for (const seat of SEATS) dealEvents.handCard?.(seat);
  for (const seat of SEATS_WITH_A_PLAY)
    stage.view(CardView).outCards(seat, TableData.getOutCards(seat).outCards);
  const { powerSeat } = TableData.getPower();
  playEvents.clock?.(powerSeat, new GL.msgClock({ nSeat: powerSeat, nTime: 3, nTimeTotal: 18 }));
  tell(['dealCardLayer', 'buttonLayer'], 'turnOutCard');
  await stage.pass(100);
}

/** A finger goes from one card of the own hand to another. */
export function slide(view: CardView, from: number, to = from): void {
  const [start, end] = [from, to].map(idx => toScene(view.ownHand.cards[idx].node, { x: -55, y: 0 }));
  pointer('start', 1, start.x, start.y);
  pointer('move', 1, end.x, end.y);
  pointer('end', 1, end.x, end.y);
}
