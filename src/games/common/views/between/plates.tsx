import { type Layer, moves, type Puppet, scatter } from '#engine';
import { art, Text } from '#kit';
import type { RoomItem } from '#session/rooms/roomTable';
import { rays } from '../result/index';

const { after, bob, fadeIn, go, grow, pop, slideIn } = moves;

const folder = 'hall:res/texture/table/between/';
const HIGHEST_LOTUS = 6;

const lotusOf = ({ vrRoomLv }: RoomItem): string => art(`level-${Math.min(vrRoomLv + 1, HIGHEST_LOTUS)}`);

/** A room's lotus, name and base score. `end` names its labels. */
function plate(room: RoomItem, look: 'old' | 'new', end: 'From' | 'To'): Layer {
  const outline = look === 'new' ? '#8F2219' : '#0B3B36';
  const name = (
    <Text
      name={`tips${end}`}
      style="title"
      outline={outline}
      fontSize={40}
      text={room.name}
      size={[210, 56]}
    />
  );
  const base = <Text name={`baseScore${end}`} style="lightStrong" text={`底分${room.base}`} />;
  return {
    art: `room-plate-${look}`,
    layers: [
      { art: lotusOf(room), size: [80, 80], at: [-114, 0] },
      { node: name, at: [55, 22] },
      { node: base, at: [55, -29] },
    ],
  };
}

const sparks = (from: number): Layer[] =>
  scatter({ art: art('icon-star'), size: [30, 30], from }, { count: 14, reach: 340, ms: 900, fall: 50 });

const NOTICE_MS = 2200;

/** The old room's plate gives way to the new one. A move down has no splendour. */
export function noticePuppet(to: RoomItem, from: RoomItem, isUp: boolean): Puppet {
  const up = isUp ? 1 : -1;
  const splendour = [{ from: 500, move: grow(0.3, 1, 400), layers: [rays([0, 0], 760)] }, ...sparks(600)];
  const layers: Layer[] = [
    { at: [0, 130], layers: isUp ? splendour : [] },
    {
      ...plate(from, 'old', 'From'),
      at: [0, -140 * up],
      scale: 0.85,
      move: [slideIn(0, 90 * up, 300), after(500, go('opacity', 1, 0.75, 300))],
    },
    {
      from: 200,
      move: slideIn(0, -60 * up, 400),
      at: [0, -12 * up],
      layers: [{ art: 'up-arrow', scale: 0.7, angle: isUp ? 0 : 180, opacity: isUp ? 1 : 0.6 }],
    },
    {
      ...plate(to, isUp ? 'new' : 'old', 'To'),
      at: [0, 130 * up],
      scale: 1.15,
      from: 500,
      move: pop(0.4, 300),
    },
  ];
  return {
    folder,
    animations: { animation: { seconds: NOTICE_MS / 1000, layers: [{ until: NOTICE_MS, layers }] } },
  };
}

/** The higher room's lotus opens in rays. */
export function advicePuppet(room: RoomItem): Puppet {
  const title = <Text style="title" fontSize={46} text="手气正旺，更上一层楼！" />;
  const where = <Text name="txtTips" style="title" fontSize={40} text={`${room.name} 底分${room.base}`} />;
  const lotus: Layer[] = [
    { move: [grow(0.2, 1, 500), fadeIn(300)], layers: [rays([0, 0], 760)] },
    ...sparks(250),
    { art: lotusOf(room), size: [270, 270], move: [pop(0.1, 500), bob(6, 2800)] },
  ];
  const layers: Layer[] = [
    { at: [0, 30], layers: lotus },
    { node: where, at: [0, -125], from: 200, move: slideIn(0, -30, 300) },
    // Below the marquee, which tells of the very win that has brought the advice.
    { node: title, at: [0, 190], from: 300, move: pop(0.6, 250) },
  ];
  return { folder, animations: { animation: { seconds: 3600, layers } } };
}
