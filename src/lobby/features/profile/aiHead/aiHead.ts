import { component, fields, type Touch } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import * as read from '#framework/format/read';
import { pfbm } from '#framework/ui/pfbm';
import { baseUI } from '#framework/views/baseUI';
import { showFailure, showMessage } from '#lobby/base/boxes/openBoxes';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import { lobbyPropController } from '#lobby/base/props/index';
import type { Reply } from '#lobby/base/requests/answers';
import { isFirstTime } from '#lobby/base/tools/isFirstTime';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { ImManager } from '#session/im/imModuleIndex';
import { keepAsking } from '#session/links/keepAsking';
import { onNewDay } from '#session/newDay';
import { UserData } from '#session/userData';
import { aiHeadController, type Information } from './aiHeadController';
import { pickPhoto, tell } from './album';
import { Easel, Step } from './easel';
import { keepPhoto, keptPhoto, loadPhoto } from './photo';
import { indexToPos } from './styles';
import { News, Work } from './work';

const readNews = read.record({ type: read.number, progress: read.number, message: read.text });

/** Leads from a photo of the player to a head drawn after it. Every opening begins with what the service knows. */
@component('aiHead')
export class aiHead extends fields(baseUI, { easel: Easel }) {
  private curState: number | null = null;
  private chooseStyle = 0;
  /** The position of the style in which the results were drawn. */
  private hadSureStyle: number | null = null;
  private lastLiveCnt = Number.POSITIVE_INFINITY;
  private reviewCost = 0;
  private liveAiHeadUrl: string[] = [];
  private chooseUseImg = 0;
  private imgDataBase64?: string;
  /** Counts the photos, since only the latest one matters. */
  private photoTurn = 0;

  override start(): void {
    this.selectStyle(this.chooseStyle);
    aiHeadController.follow(this, {
      getinfo: information => this.setInfo(information),
      imgtoimg: results => this.onGenerating(results),
      imgreview: () => {
        tell('提交审核成功！审核成功将有邮件通知');
        this.goTo(Step.review);
        lobbyPropController.reqNewProp();
      },
    });
    ImManager.getInstance('im').follow(this, {
      Ai_Head_Review: news => this.imHeadReview(readNews(news)),
      // The end of the work was perhaps told while the link was lost.
      respGetIMMsgList: () => {
        if (this.curState === Step.liveing) keepAsking(this, () => aiHeadController.getinfo());
      },
    });
  }

  override onEnable(): void {
    super.onEnable();
    this.beginAnew();
    onNewDay(this, () => {
      // Whoever has attempts left may be in the middle of one.
      if (this.lastLiveCnt <= 0) this.beginAnew();
    });
  }

  private beginAnew(): void {
    this.hadSureStyle = null;
    this.goTo(null);
    aiHeadController.getinfo(reply => reply.code !== 0 && showFailure(reply));
  }

  setInfo({
    state,
    imageurls,
    applyleft,
    reviewcost,
    modelid = 0,
    progress = 0,
    reviewid = 0,
  }: Information = {}): void {
    this.goTo(Step.start);
    if (state === undefined) return;
    this.liveAiHeadUrl = imageurls ?? this.liveAiHeadUrl;
    this.reviewCost = reviewcost ?? this.reviewCost;
    if (applyleft !== undefined) this.setAttempts(applyleft);
    if (indexToPos.includes(modelid)) {
      this.hadSureStyle = indexToPos.indexOf(modelid);
      this.selectStyle(this.hadSureStyle);
    }
    if (state !== Work.none) this.restorePhoto();
    if (state === Work.ready) this.showResults();
    if (state === Work.queued || state === Work.running) this.showProgress(progress);
    if (state === Work.review) {
      this.goTo(Step.review);
      this.easel.showResults(this.liveAiHeadUrl, reviewid);
    }
    showRulesOnce();
  }

  private imHeadReview({ type, progress, message }: read.Read<typeof readNews>): void {
    if (type === News.progress && progress >= 100) this.showResults();
    else if (type === News.progress) this.easel.ZW_Live_Speed.show(progress);
    else if (type === News.reviewed && this.node.active) this.onBtnClose();
    else if (type === News.failed) {
      showMessage(message || '图片生成失败');
      this.beginAnew();
    }
  }

  onBtnChooseStyle(_touch: Touch | null, position: number): void {
    if (this.curState === Step.liveing || this.curState === Step.review) return;
    playClick();
    this.selectStyle(position);
    if (position === this.hadSureStyle) this.showResults();
    else if (this.hadSureStyle !== null) this.goTo(Step.upload);
  }

  private selectStyle(position: number): void {
    this.chooseStyle = position;
    this.easel.showStyle(position);
    reportEvent(TK_ID.ZW_TK_EVENT_AIHEAD_BTN_STYLE_INDEX + position, '点击风格页签1-5');
  }

  onBtnOpenCropImg(): void {
    if (!this.mayGenerate()) return;
    reportEvent(TK_ID.ZW_TK_EVENT_AIHEAD_BTN_UPLOAD_IMG, '点击上传头像');
    pickPhoto(address => {
      if (!this.isValid) return;
      this.hadSureStyle = null;
      this.holdPhoto(address, failure => {
        if (!failure) keepPhoto(address);
        tell(failure ?? '图片上传成功');
      });
    });
  }

  private restorePhoto(): void {
    const address = keptPhoto();
    if (address) this.holdPhoto(address);
  }

  private async holdPhoto(address: string, done?: (failure?: string) => void): Promise<void> {
    const turn = ++this.photoTurn;
    this.imgDataBase64 = undefined;
    this.easel.showPhoto();
    this.goTo(Step.upload);
    const { image, failure } = await loadPhoto(address);
    if (!this.isValid || turn !== this.photoTurn) return;
    this.imgDataBase64 = image;
    if (image) this.easel.showPhoto(address);
    done?.(failure);
  }

  onBtnLiveAiHead(): void {
    if (!this.mayGenerate()) return;
    reportEvent(TK_ID.ZW_TK_EVENT_AIHEAD_BTN_LIVE_IMG, '点击生成智能头像');
    if (!this.imgDataBase64) return tell('请先上传头像~');
    showWaiting('正在为您生成头像...', 5);
    this.hadSureStyle = this.chooseStyle;
    this.easel.ZW_Btn_Sure_Live.interactable = false;
    const answered = (reply: Reply) => {
      hideWaiting();
      if (reply.code === 0 || !this.isValid) return;
      this.hadSureStyle = null;
      this.goTo(Step.upload);
      showFailure(reply);
    };
    aiHeadController.imgtoimg(answered, this.imgDataBase64, indexToPos[this.chooseStyle]);
  }

  private mayGenerate(): boolean {
    playClick();
    if (this.curState === null) return false;
    if (this.lastLiveCnt <= 0) tell('您今日生成次数已用完，请明日再来~');
    return this.lastLiveCnt > 0;
  }

  private onGenerating({ imageurls = [] }: Information = {}): void {
    this.liveAiHeadUrl = imageurls;
    if (Number.isFinite(this.lastLiveCnt)) this.setAttempts(this.lastLiveCnt - 1);
    this.showProgress(0);
  }

  onBtnChooseAiHead(_touch: Touch | null, index: number): void {
    playClick();
    this.selectResult(index);
  }

  private selectResult(index: number): void {
    this.chooseUseImg = index;
    this.easel.showResults(this.liveAiHeadUrl, index);
    reportEvent(TK_ID.ZW_TK_EVENT_AIHEAD_BTN_CHOOSE_IMG_INDEX + index, '点击头像1-3');
  }

  onBtnSureUseImg(): void {
    const url = this.liveAiHeadUrl[this.chooseUseImg];
    const button = this.easel.ZW_Btn_Sure_Use;
    playClick();
    if (!url) return;
    reportEvent(TK_ID.ZW_TK_EVENT_AIHEAD_BTN_SURE_USE_IMG, '点击确认使用头像');
    button.interactable = false;
    const errorCallBack = () => {
      if (this.isValid) button.interactable = this.curState !== Step.review;
    };
    const offer = { url, reviewcost: this.reviewCost, errorCallBack };
    pfbm.async().ui('aiHeadReview').show().callFun('setData', offer).autoTop();
  }

  onBtnRule(): void {
    playClick();
    showRules();
  }

  override onBtnClose(): void {
    reportEvent(TK_ID.ZW_TK_EVENT_AIHEAD_BTN_CLOSE_MIAN_LAYER, '点击关闭智能头像主界面');
    super.onBtnClose();
  }

  private showProgress(progress: number): void {
    this.goTo(Step.liveing);
    this.easel.ZW_Live_Speed.show(progress);
  }

  private showResults(): void {
    this.goTo(Step.chooseImg);
    this.selectResult(0);
  }

  private setAttempts(left: number): void {
    this.lastLiveCnt = left;
    this.easel.showAttempts(left);
  }

  private goTo(step: number | null): void {
    this.curState = step;
    this.easel.showStep(step);
  }
}

const showRules = (): void => void pfbm.async().ui('aiHeadRule').show().autoTop();

function showRulesOnce(): void {
  if (isFirstTime(`AI_HEAD_HAD_OPEN_RULE_${UserData.numId}`)) showRules();
}
