import { ManualClock } from '../../gateway/clock';
import type { HandEnded } from '../../gateway/notices';
import type { Player } from '../../gateway/Player';
import { propsOf } from '../../gateway/props';
import { roomTable } from '../../gateway/rooms/roomTable';
import { ssidOf } from '../../gateway/ssidOf.fixture';
import { testWorld } from '../../gateway/world.fixture';
import type { HttpRequest } from '../../serveHttp';
import { givePast } from '../common/kinds';
import { features } from '../index';

type Fields = Record<string, string | number>;

const all = features.flat();

/** What a player can do at the services, without a client. */
export function actsOf(player: Player) {
  const { world } = player;
  return {
    /** `page` is as in "GET /api/707". */
    ask(page: string, fields: Fields = {}): unknown {
      const ssid = `{${ssidOf(player)}}`;
      const query = new URLSearchParams(
        Object.entries({ ssid, ...fields }).map(([key, value]) => [key, String(value)]),
      );
      return all.reduce<unknown>(
        (answer, { pages }) => answer ?? pages?.[page]?.(query, world, {} as HttpRequest),
        undefined,
      );
    },
    /** Answers the reply's payload. */
    script(type: number, parameters: Fields, gameid = 42108): unknown {
      const request = { data: '', gameid, parameters, player, world };
      const reply = all.reduce<string | undefined>(
        (answer, { scripts }) => answer ?? scripts?.[type]?.(request),
        undefined,
      );
      const payload = reply?.split('|')[1] ?? '';
      return JSON.parse(payload.startsWith('"') ? `{${payload}}` : payload);
    },
    play(hands: number, facts: Partial<HandEnded> = {}): void {
      const hand = {
        player,
        game: 42038,
        room: roomTable[0].rooms[0],
        level: 1,
        won: true,
        goldWon: 0,
        multiplier: 1,
      };
      for (let i = 0; i < hands; i++) {
        world.notices.handBegun.tell({ ...hand, ...facts });
        world.notices.handEnded.tell({ ...hand, bombs: {}, ranAway: false, ...facts });
      }
    },
    pay: (yuan: number): void =>
      world.notices.orderDelivered.tell({ player, goodsId: 0, yuan, paidWith: 'money' }),
  };
}

/** The servers without their sockets, and one player of the kind that his account names. */
export function serversWith(account: string, start = new Date(2025, 5, 10, 9)) {
  const clock = new ManualClock(start.getTime() / 1000);
  const world = testWorld({ clock, options: { popups: true } });
  for (const feature of all) feature.start?.(world);
  const player = world.players.known(account, account);
  givePast(player);

  return {
    clock,
    world,
    player,
    ...actsOf(player),
    /** All that he owns, to be compared. */
    wealth: (): string => JSON.stringify([player.gold, player.diamonds, propsOf(player)]),
  };
}

export type Servers = ReturnType<typeof serversWith>;
