import { headFrames } from '#lobby/base/props/catalogue/headFrames';
import { DressType } from '#lobby/base/props/catalogue/prop';
import { VipInfoConfig } from '#lobby/features/shop/vip/vipInfoConfig';
import { vipLevel } from '../../gateway/charges';
import { MINUTE } from '../../gateway/clock';
import type { Feature } from '../../gateway/Feature';
import { announce, highlighted, pushNews } from '../../gateway/im';
import type { HandEnded } from '../../gateway/notices';
import type { Player } from '../../gateway/Player';
import { currentProps } from '../../gateway/props';
import { roomTable } from '../../gateway/rooms/roomTable';
import { reply, type Scripts } from '../../gateway/scripts';
import { passingStateOf } from '../../gateway/stateOf';

/** A win of so many times the room's base score is news. */
const BIG_WIN = 20;

function tellOfFrame(player: Player): void {
  const worn = currentProps(player).worn[DressType.headFrame];
  const frame = headFrames.find(({ id, isAnnounced }) => isAnnounced && id === worn);
  const msg = `${frame?.name}${highlighted(player.nickname)}上线啦！`;
  if (frame) announce(player.world, { horseType: 'daJiangSai', msg });
}

/** However often he logs in, or his client says so, the others hear of him only now and then. */
const PAUSE = 10 * MINUTE;
const toldOf = passingStateOf((_: Player) => ({ until: 0 }));

/** The lobby says when it starts its marquee, which is once a login. The lines come over the IM link. */
const scripts: Scripts = {
  7807({ player, world }) {
    const told = toldOf(player);
    const isNews = world.clock.now() >= told.until;
    const vip = vipLevel(player);
    const msg = `欢迎尊贵的会员${vip}玩家${highlighted(player.nickname)}光临！`;
    if (isNews && VipInfoConfig.loginBroadcast[vip - 1]) announce(world, { horseType: 'vip', vip, msg });
    else if (vip) pushNews(player, { horseType: 'vip', vip, msg });
    if (isNews) {
      told.until = world.clock.now() + PAUSE;
      tellOfFrame(player);
    }
    pushNews(player, { horseType: 'default', msg: '欢迎来到牌室！适度娱乐，注意休息，祝您玩得开心。' });
    return reply('7807_VipRunHorse');
  },
};

function tellOfLevel(player: Player): void {
  const vip = vipLevel(player);
  const msg = `恭喜玩家${highlighted(player.nickname)}升级为会员${vip}，享受更多特权！`;
  announce(player.world, { horseType: 'vip', vip, msg });
}

function tellOfWin({ game, goldWon, player, room }: HandEnded): void {
  if (goldWon < BIG_WIN * room.base) return;
  const place = `${roomTable.find(one => one.game === game)?.name ?? ''}${room.name}`;
  const msg = `恭喜玩家${highlighted(player.nickname)}在${place}一局赢得${goldWon}金币！`;
  announce(player.world, { horseType: 'gameWin', gameid: game, msg });
}

export const marquee: Feature = {
  scripts,
  start({ notices }) {
    notices.vipRaised.on(tellOfLevel);
    notices.handEnded.on(tellOfWin);
  },
};
