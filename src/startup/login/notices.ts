import { pfbm } from '#framework/ui/pfbm';

/** A long text in a box that scrolls it. */
interface Notice {
  text: string;
  titleName: string | null;
  scrollSize: { width: number; height: number; offWidth: number };
}

/** Which players the games are made for, as the authorities want it told. */
export const ageNotice: Notice = {
  titleName: null,
  scrollSize: { width: 847, height: 551, offWidth: 120 },
  text: [
    '1）本游戏是一款玩法丰富的休闲棋牌类游戏，适用于年满16周岁及以上的用户，未成年人不开放注册。',
    '2）本游戏没有故事剧情，以地方特色棋牌和麻将玩法为基础，画面明快，配有音效和方言语音；游戏中的所有社交功能均遵守法律法规的规定。',
    '3）本游戏中有用户实名认证系统，未通过实名认证或被认定为未成年人的用户无法进行游戏。',
    '4）本游戏提供多种扑克、麻将和休闲玩法，玩家在游戏中合作与竞争，有助于锻炼手眼协调能力和逻辑思维能力。',
  ]
    .map(paragraph => `${paragraph}\n\n`)
    .join(''),
};

/** The end of the guest logins on a store that forbids them. */
export const channelNotice: Notice = {
  titleName: 'title_vivoTips',
  scrollSize: { width: 820, height: 475, offWidth: 120 },
  text: '亲爱的玩家:\n\n      应渠道要求，我们将下线游客登陆功能，您游客账号中的\n\n虚拟财富数据，将转移至您首次登陆的VIVO账号中，登陆后虚\n\n拟财富将直接到账，您可通过邮件形式查看您的迁移数据，如\n\n有异常可通过反馈联系客服处理~\n\n',
};

/** The box comes with the lobby's bundles. */
export function showNotice({ text, ...options }: Notice): void {
  pfbm
    .async()
    .ui('messageBoxSpecial')
    .show()
    .callFun('setContent', text, { scrollText: true, ...options })
    .autoTop();
}
