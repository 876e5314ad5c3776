import { sample } from '#gallery/sample';
import { tell } from '../../model/bus';
import { table } from '../../model/table/table';
import { seatPlayers } from '../table.fixture';
import { joinTicketRoom } from './tickets.fixture';

function before(): () => void {
  seatPlayers();
  table.room.ticketActInfo = { state: 1, count: 2 };
  return joinTicketRoom();
}

export default sample('42038/ticketActLayer', { before });

export const tickets = sample('42038/menuLayer', {
  before,
  show: () => tell('menuLayer', 'ticketActInfo', table.room.ticketActInfo),
});
