import { component, fields, Label, Node, RichText } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { GameConfig } from '#framework/config/gameConfig';
import { baseUI } from '#framework/views/baseUI';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { forgetRewardedVideo, showRewardedVideo } from '#lobby/base/boxes/rewardedVideo';
import { showAwards } from '#lobby/base/boxes/showAwards';
import { playClick } from '#lobby/base/data/soundConfig';
import { refreshPurse } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { members, readPayload } from '#lobby/base/requests/payload';
import {
  nextVideoAward,
  readVideos,
  VIDEO_SCRIPT,
  type Videos,
  VideoType,
} from '#lobby/base/requests/videos';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { eachDay } from '#session/newDay';

type Kind = 'gold' | 'diamond';

/** Only the one who asks gets the answer: the reward popup and the welfare centre ask the same script. */
function ask(kind: Kind, reqType: 'getInfo' | 'getAward', answer: (videos: Videos) => void): void {
  const parameters = { awardType: VideoType[kind], reqType };
  const send = reqType === 'getAward' ? 'claim' : 'onReqLobbyAward';
  lobbyAwardController[send](parameters, VIDEO_SCRIPT, GameConfig.lobbyid, reply =>
    answer(readVideos(readPayload(reply, members))),
  );
}

const white = (text: string): string => `<color=#FFFFFF>${text}</color>`;
const countText = (left: number): string =>
  left > 0 ? `${white('今日可领')}<color=#FFD234> ${left} </color>${white('次')}` : white('今日已领完');

/** Gold or diamonds for watching a video, a few times a day. */
@component('VideoAwardLayer')
export class VideoAwardLayer extends fields(baseUI, {
  forGold: Node,
  forDiamonds: Node,
  amount: Label,
  count: RichText,
}) {
  /** Set before it is shown. */
  isAwardDiamond = false;
  /** What the next video brings; 0 when none is left, and nothing until the server has told it. */
  private awardDou?: number;

  private get kind(): Kind {
    return this.isAwardDiamond ? 'diamond' : 'gold';
  }

  override onEnable(): void {
    super.onEnable();
    this.forGold.active = !this.isAwardDiamond;
    this.forDiamonds.active = this.isAwardDiamond;
    this.awardDou = undefined;
    this.amount.text = this.count.text = '';
    eachDay(this, () => this.askForInfo());
  }

  /** A video that has loaded too slowly for him would begin over his next hand. */
  override onDisable(): void {
    super.onDisable();
    forgetRewardedVideo();
  }

  onBtnWatch(): void {
    const { kind, awardDou } = this;
    playClick();
    if (awardDou === undefined) return;
    if (!awardDou) return showMessage('今日已经领取完!');
    reportEvent(TK_ID.ZW_TK_EVENT_AD_BTN_GET_NOW, '看广告点击立即领取按钮');
    showRewardedVideo(awardDou, () => ask(kind, 'getAward', videos => this.onAward(kind, videos)));
  }

  showVideos({ awardCnt, awardList }: Pick<Videos, 'awardCnt' | 'awardList'>): void {
    this.awardDou = nextVideoAward({ awardCnt, awardList });
    this.amount.text = this.awardDou ? `x${this.awardDou}` : '';
    this.count.text = countText(awardCnt);
  }

  private askForInfo(): void {
    const { kind } = this;
    ask(kind, 'getInfo', videos => this.isValid && kind === this.kind && this.showVideos(videos));
  }

  private onAward(kind: Kind, { award, awardCnt }: Videos): void {
    if (award) {
      this.askForInfo();
      showAwards({ [kind]: award });
      refreshPurse();
    }
    if (awardCnt <= 0 && this.isValid && kind === this.kind) this.onBtnClose();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    videoAwardLayer: VideoAwardLayer;
  }
}
