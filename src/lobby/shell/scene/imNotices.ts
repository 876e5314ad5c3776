import * as read from '#framework/format/read';
import { type HorseData, runHorseController } from '#lobby/base/marquee/runHorseController';
import { unseenDeliveries } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { onBigMatchIMMessage } from '#lobby/features/contests/index';
import { heard } from '#session/im/imChannel';
import { ImManager } from '#session/im/imModuleIndex';
import { onDelivery } from './deliveries';

const readNews = read.record({
  horseType: read.text,
  msg: read.text,
  vip: read.optional(read.number),
  gameid: read.optional(read.number),
});

/** Hears what the IM service pushes, in the lobby and at the tables. */
export function listenToIm(owner: string): void {
  ImManager.getInstance('im').onHandleMsgNew(
    (notice, data: unknown) => {
      if (notice === 'respImChargeMessage') onDelivery(data);
      if (lobbyToolUtil.isInReview()) return;
      if (notice === 'respGetIMMsgList') startMarquee();
      if (notice === 'RUNHORSE') onNews(readNews(data));
      if (notice === 'skdajiangsai') onBigMatchIMMessage();
    },
    null,
    owner,
  );
  for (const delivery of [...unseenDeliveries(), ...heard.deliveries]) onDelivery(delivery);
}

/** The marquee drops the kinds that it doesn't know. */
function onNews(news: read.Read<typeof readNews>): void {
  if (news.horseType && news.msg) runHorseController.addHorseData(news as HorseData);
}

export function startMarquee(): void {
  if (runHorseController.getHadInit()) return;
  const { respRunHourse } = lobbyAwardController.reqType;
  lobbyAwardController.onReqLobbyAward({ reqType: 'vip' }, respRunHourse);
  runHorseController.startShowHorse();
}
