import { TextDecoderGBK, TextEncoderGBK } from '#framework/text/gbk';
import type { readTopUp } from '#games/common/model/between/TopUp';
import type { readInfiniteGold } from '#lobby/base/requests/infiniteGold';
import type { readFlagged } from '#lobby/base/requests/payload';
import type { readPlayPass } from '#lobby/base/requests/subsidies';
import type { readPassPage } from '#lobby/features/activities/playPass/playAwardController';
import * as GameProtocol from '#net/game/gameMessages';
import { on } from '../../../gateway/answers';
import type { Feature } from '../../../gateway/Feature';
import type { HandBegun } from '../../../gateway/notices';
import type { Player } from '../../../gateway/Player';
import { readParameters } from '../../../gateway/parameters';
import { membersReply, type Script } from '../../../gateway/scripts';
import { accepted, forSession } from '../../../gateway/web/forPlayer';
import { handOf, passOf, TIERS, topUp } from './pass';
import { todaysSales } from './sales';

const SCRIPT = 7812;

const goods = TIERS.map(({ id, name, yuan, listYuan, uses, level, extras }) => ({
  id,
  name,
  parprice: 100 * yuan,
  richex: { value: [0, uses, level] },
  ext: { originalprice: 100 * listYuan, discount: (10 * yuan) / listYuan },
  sendrich: extras.map(({ type, value }) => ({ type, cnt: value })),
}));

const page = forSession(player => {
  const { tier, cnt, countdown } = passOf(player);
  return accepted<typeof readPassPage>({
    buy: tier,
    left_num: cnt,
    countdown,
    goods,
    ...todaysSales(player.world),
  });
});

const inLobby: Script = ({ parameters, player }) => {
  // It would let a client grant itself a pass.
  if (parameters.reqPlayAwardTest) return membersReply<typeof readFlagged>('respPlayAwardTest', { flag: 1 });
  // The free pass belongs to the landlord game, which these servers don't have.
  if (parameters.reqFreePlayAwardInfo)
    return membersReply<typeof readInfiniteGold>('respFreePlayAwardInfo', { flag: 1 });
  if (!parameters.reqPlayAwardPower) return undefined;
  const { tier, ...info } = passOf(player);
  return membersReply<typeof readPlayPass>('respPlayAwardPower', { flag: 0, info });
};

function topUpAtTable(player: Player) {
  const info = topUp(player);
  if (info) player.world.rooms.tableOf(player)?.play?.goldChanged?.(player);
  return info;
}

/** What has let him sit down must be there to lose, also when his client has not asked for it. */
function topUpAtDeal({ player, room }: HandBegun): void {
  if (player.gold < room.entry[0]) topUpAtTable(player);
}

/** At a table a script answers through the chat, where clients pass over a line without a sender. */
const atTable = on(GameProtocol.ReqClientAward, ({ data }, { player }) => {
  const { stype, reqPlayAwardGet } = readParameters(TextDecoderGBK(data));
  if (stype !== SCRIPT || !reqPlayAwardGet) return undefined;
  const info = topUpAtTable(player);
  const msg = TextEncoderGBK(
    membersReply<typeof readTopUp>('respPlayAwardGet', { flag: info ? 0 : 1, info }),
  );
  return new GameProtocol.ChatMsg({ areaid: player.areaid, numid: player.numid, msg });
});

/** The pass that refills a player's gold at the tables. */
export const playPass: Feature = {
  start({ notices }) {
    notices.handBegun.on(topUpAtDeal);
    notices.handEnded.on(({ player }) => (handOf(player).isToppedUp = false));
  },
  answers: { lobby: [atTable] },
  scripts: { [SCRIPT]: inLobby },
  pages: { 'GET /202209/skplaybag/info': page },
};
