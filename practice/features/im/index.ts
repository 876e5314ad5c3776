import * as ImProtocol from '#net/services/imMessages';
import { type Answers, on } from '../../gateway/answers';
import type { Feature } from '../../gateway/Feature';
import { sendDeliveries } from '../../gateway/goods/deliveries';

const { ReqGetIMMsgList, ReqJoin, ReqSubscribe, RespGetIMMsgList, RespJoin, RespSubScribe } = ImProtocol;

/** The IM server to which the player's later packets are addressed. */
const APPID = 8801;

/** What the service tells by itself goes out with `pushIm`. */
const answers: Answers = [
  on(ReqJoin, () => new RespJoin({ flag: RespJoin.Flag.kSuccess, appid: APPID })),
  on(ReqSubscribe, ({ askid }) => new RespSubScribe({ flag: RespSubScribe.Flag.kSuccess, askid })),
  on(ReqGetIMMsgList, (_, { player }) => {
    sendDeliveries(player);
    return new RespGetIMMsgList({ flag: RespGetIMMsgList.Flag.kSuccess });
  }),
];

export const im: Feature = { answers: { im: answers } };
