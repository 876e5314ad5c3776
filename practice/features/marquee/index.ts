import { ImProtocol } from '#net/services/ImProtocol';
import type { Feature } from '../../gateway/Feature';
import { reply, type Scripts } from '../../gateway/scripts';

const name = (text: string): string => `<color=#FFC94D>${text}</color>`;

const lines = [
  { horseType: 'vip', vip: 7, msg: `恭喜玩家${name('西溪渔夫')}升级为会员7，享受更多特权！` },
  { horseType: 'gameWin', gameid: 42092, msg: `恭喜玩家${name('断桥听雨')}在Tupalo中胡出三豪华七对！` },
  { horseType: 'default', msg: '欢迎来到牌室！适度娱乐，注意休息，祝您玩得开心。' },
];

/** The lobby asks for news when it starts its marquee, and gets them over the IM link. */
const scripts: Scripts = {
  7807({ player }) {
    for (const line of lines) {
      const msg = JSON.stringify({ imType: 'RUNHORSE', ...line });
      player.send(new ImProtocol.PublistIM({ msg }), 'im');
    }
    return reply('7807_VipRunHorse', {});
  },
};

export const marquee: Feature = { scripts };
