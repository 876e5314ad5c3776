import { MAKEUSERID } from '#framework/util/values';
import { type Sample, type Stage, sample } from '#gallery/sample';
import { FWProtocol2 as FW } from '#games/common/model/frame/FWProtocol2';
import { gameLink } from '#games/common/model/link/GameChannel';
import type { GameMessage } from '#net/messages/Message';
import { UserData } from '#session/userData';
import { ui } from '../model/bus';
import { SEATS } from '../model/config/seats';
import { GLProtocol2 as GL } from '../model/messages/GLProtocol2';
import type { CombRecord } from '../model/messages/logicMessages';
import { combRecord } from '../model/messages/melds';
import { QVLProtocol2 as ML } from '../model/messages/QVLProtocol2';
import { ME, numidAt, OWN, playerData, step } from '../model/script.fixture';
import { table } from '../model/table/table';
import { ENUM_GAME_STEP, ENUM_JOKER_TYPE, START_FLAG } from '../model/tiles/Constants';
import { ENUM_CMF, FROM_NOBODY } from '../model/tiles/MahComb';
import { WALL_SIZE, WHITE_DRAGON } from '../model/tiles/tiles';
import { tile, tiles } from '../model/tiles/tiles.fixture';
import { MID_HAND, type SeatStory, type TableStory } from './tableStories.fixture';

/** The first place that is drawn. */
const BREAK = 101;

const PLAYERS = [
  { szNickname: '采莲人', nPlayTypeScore: 256_000, nSex: 0 },
  { szNickname: '小桥流水', nPlayTypeScore: 125_000, nSex: 0 },
  { szNickname: '荷塘月色', nPlayTypeScore: 308_000, nSex: 0 },
  { szNickname: '湖心老叶', nPlayTypeScore: 862_000, nSex: 1 },
];

const HEADS = [2, 3, 5, 6];

/** The server seat of a view; the player has seat 2. */
export const seatAt = (view: number): number => (OWN + view) % SEATS;

/** The table takes these as if the server had sent them. */
export function receive(...messages: GameMessage[]): void {
  for (const message of messages) gameLink().emit('game', message.cmdid, message);
}

export const fourPlayers = (): GameMessage[] =>
  PLAYERS.flatMap((player, view) => [
    playerData(seatAt(view), player),
    new FW.msgPlayerEnter({ nNumberID: numidAt(seatAt(view)) }),
  ]);

const meldRecords = ({ melds }: SeatStory): CombRecord[] =>
  melds.map(([flag, text, from]) =>
    combRecord({ flag, from: seatAt(from), mahs: tiles(text), ins: [tile(text)] }),
  );

function handMessage(seat: SeatStory, view: number, isOpen: boolean): GameMessage {
  const nHands = tiles(seat.hand);
  const nDanFang = nHands.length % 3 === 2 ? nHands.pop() : 0;
  const common = {
    nSeat: seatAt(view),
    tCombs: meldRecords(seat),
    nHandCount: nHands.length,
    nDFCount: nDanFang && 1,
  };
  return isOpen ? new ML.msgPlayerMah({ ...common, nHands, nDanFang }) : new ML.msgPlayerBack(common);
}

/** The wall, the hands, the discards and the joker. */
export const tileMessages = ({ seats, joker, tilesLeft }: TableStory, areAllOpen = false): GameMessage[] => [
  new ML.msgWallMah({
    nWallCnt: tilesLeft,
    nFirstAsc: BREAK,
    nAsc: (BREAK + tilesLeft) % WALL_SIZE,
    nFirstDesc: BREAK + 1,
    nDesc: BREAK + 1,
  }),
  ...seats.map((seat, view) => handMessage(seat, view, areAllOpen || view === 0)),
  ...seats.map(({ discards }, view) => new ML.msgOutMah({ nSeat: seatAt(view), nMahs: tiles(discards) })),
  new ML.msgJoker({ nJokers: [tile(joker)], nInstds: [WHITE_DRAGON] }),
];

export const panData = (dealer: number): GameMessage =>
  new ML.msgPanData({ nBanker: seatAt(dealer), nLaoZhuang: 1, nBaseScore: 500 });

/** What a player gets who comes back to a running hand. */
export const resumedHand = (story: TableStory): GameMessage[] => [
  new ML.msgStartGame({ nFlag: START_FLAG.resumed }),
  panData(3),
  step(ENUM_GAME_STEP.GAME_STEP_PLAY_MAH),
  ...tileMessages(story),
  new ML.msgRelinkEnter(),
  new ML.msgClock({ nSeat: OWN, nTime: 14 }),
];

/** The four hands as the server shows them at the end, in threes and a rest. */
export const shownHands = ({ seats }: TableStory): GameMessage[] =>
  seats.map((seat, view) => {
    const held = tiles(seat.hand);
    const groups = Array.from({ length: Math.ceil(held.length / 3) }, (_, i) =>
      combRecord({ flag: ENUM_CMF.CMF_HAND, from: FROM_NOBODY, mahs: held.slice(3 * i, 3 * i + 3), ins: [] }),
    );
    return new ML.msgPlayerMah({ nSeat: seatAt(view), tCombs: [...meldRecords(seat), ...groups] });
  });

interface TableSetting extends Omit<Sample, 'screens'> {
  /** The hand that is running; with `null` the four only sit there. */
  story?: TableStory | null;
  rule?: GL.msgRoomRuleExx;
}

/** A sample of the whole scene with four players in mid-hand; `show` goes on from there. */
export const tableSample = ({
  story = MID_HAND,
  rule,
  before,
  show,
  ...setting
}: TableSetting = {}): Sample =>
  sample('42092/42092', {
    ...setting,
    before() {
      Object.assign(UserData, { numid: ME.numid, numId: ME.numid, areaid: ME.areaid });
      return before?.();
    },
    async show(stage) {
      await opened(stage);
      HEADS.forEach((headid, view) => {
        table.looks.headMap.set(MAKEUSERID(ME.areaid, numidAt(seatAt(view))), { headid, headUrl: '' });
      });
      receive(
        ...fourPlayers(),
        rule ?? new GL.msgRoomRuleExx({ nJokerType: ENUM_JOKER_TYPE.TYPE_JOKER_SEL }),
        ...(story ? resumedHand(story) : []),
      );
      await show?.(stage);
    },
  });

async function opened({ pass }: Stage): Promise<void> {
  for (let tries = 0; tries < 200 && !ui.instance('gameCenter')?.parent; tries++) await pass(50);
  await pass(100);
}
