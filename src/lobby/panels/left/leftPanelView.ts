/*
 * Decides which activity entries and red dots the left column shows. At start it registers its
 * listeners and then sends the requests, and the replies switch entries on or off and may queue
 * popups. Messages from the UI bus reach the same methods through the list of allowed calls.
 * Clicks go through the shared entries, some after a request of their own. Subclasses supply the
 * switches in which the editions differ.
 */
import { fields, Label, Node } from '#engine';
import { Format } from '#framework/format/format';
import { isAndroidGW, isTPMJ, isXiaoMi } from '#framework/util/builds';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { ImManager } from '#session/im/imModuleIndex';
import { UserData } from '#session/userData';
import { GameIDList } from '../../data/gameIDList';
import { HallData } from '../../data/hallData';
import { lobbyGameListController } from '../../games/lobbyGameListController';
import {
  type Cards,
  huiKuiActController,
  luckyBoxController,
  monthCardController,
  mysteriousGiftController,
  treasureController,
  treasureData,
} from '../../later';
import { lobbyPopUpController } from '../../popups/lobbyPopUpController';
import { lobbyAwardController } from '../../requests/lobbyAwardController';
import { hideWaiting, showWaiting } from '../../scene/notices';
import { enter, entries, open, tap } from '../entries';
import { getTimeStr } from './leftTimes';
import { TimedActivities } from './timedActivities';

/** When the lucky box last had its red dot, in ms. */
const BOX_DOT = 'luckyBoxRed';

/** A task of the guide to a game: how often it is done, and up to which level it is rewarded. */
interface GuideTask {
  cnt?: number;
  max?: number;
  lvl?: number;
  awardlvl?: number;
}

/**
 * Both conditions must hold: the task is done often enough, and the level reached is above the
 * level already rewarded. With cnt 3, max 3, lvl 2 and awardlvl 1 a reward waits; once awardlvl is
 * 2 it no longer does. A task without cnt or max has none.
 */
const hasAward = ({ awardlvl = 0, cnt, lvl = 0, max }: GuideTask): boolean =>
  cnt !== undefined && max !== undefined && cnt >= max && lvl > awardlvl;

/** The activities, each with a rule of its own that shows it. */
export abstract class LeftPanelView extends fields(TimedActivities, {
  leftIconLayout: Node,
  huiKuiActNode: Node,
  huiKuiActRedNode: Node,
  redMonthCardBuydNode: Node,
  redMonthCardAwardNode: Node,
  daJiangSai: Node,
  mysteriousGiftNode: Node,
  treasureBtn: Node,
  treasureRed: Node,
  guideGame42205: Node,
  guideGame42205Red: Node,
  natureBackBtn: Node,
  natureBackRed: Node,
  natureBackLeftTime: Label,
  attractTaskBtn: Node,
  attractTaskRed: Node,
  luckyBoxBtn: Node,
  luckyBoxRed: Node,
}) {
  /**
   * onListens drops messages that are not in this list, and calls the rest as methods by name. A
   * new name therefore needs a method of the same name on the view. The exception here is
   * "respUIInfo", which is mapped to updateShen.
   */
  protected override get calls(): readonly string[] {
    return [
      ...['showLeftIcon', 'setFirstAwardTime', 'getFirstAwardInfo', 'onMonthCardBtn', 'onShowDaJiangSai'],
      ...['onReqPlayAwardGiftPower', 'updateTreasureBaseInfo', 'onBtnTreasure', 'hideMysteriousGiftBtn'],
      ...['hideLuckyBoxBtn', 'respUIInfo'],
    ];
  }

  start(): void {
    for (const entry of [
      this.newPlayerAwardNode,
      this.huiKuiActNode,
      this.hourLoginAwardNode,
      this.luckyBoxBtn,
    ])
      entry.active = false;
    // The listeners go in before the requests below, so that no reply can arrive unheard.
    this.listen();
    if (isAndroidGW()) huiKuiActController.getAllActInfo();
    monthCardController.getActivePageInfo(0);
    treasureController.reqBaseInfo();
    this.onReqPlayAwardGiftPower();
    luckyBoxController.getActivePageShow();
  }

  private listen(): void {
    this.follow(lobbyAwardController, {
      respSkHourLoginInfo: slots => this.updateHourLoginTimeIcon(slots),
      respIsBuyMysteriousGift: ({ flag }) => this.checkMysteriousGift(flag),
      respSkGuideGame42205_getInfo: guide => this.showGuide(guide),
      respSkNatureBack_getInfo: ({ flag }) => this.onNatureBack(flag),
      respSkNatureBack_getTaskInfo: tasks => this.showNatureBack(tasks),
      respSkIsHaveTask: ({ flag, info }) => this.showAttractTask(flag === 0 && info === 1),
      // This reply moves the dot alone; whether the entry itself is visible is decided by
      // respSkIsHaveTask.
      respSkFetchTaskRedcnt: ({ flag, info }) => {
        this.attractTaskRed.active = flag === 0 && info >= 1;
      },
    });
    this.follow(monthCardController, { getActivePageInfo: cards => this.showCardDots(cards) });
    this.follow(huiKuiActController, { getAllActInfo: awards => this.showHuiKuiAct(awards) });
    this.follow(treasureController, {
      updateTreasureBaseInfo: () => this.updateTreasureBaseInfo(),
      updateTreasureRed: () => this.updateTreasureRed(),
    });
    // The guide depends on which games are there, so it is asked for when the list has come and
    // not in start.
    this.follow(lobbyGameListController, { respGameList: () => this.askForGuide() });
    this.follow(luckyBoxController, { isShowBtn: code => this.onShowLuckyBox(code) });
    this.follow(ImManager.getInstance('im'), {
      // The message covers several activities; those with another activeid are ignored here.
      IM_Task_Red_Poing: ({ activeid, redcnt }) => activeid === 1 && this.showNatureBackRed(redcnt),
    });
    // By now all controllers are followed, so this exit skips just the two task requests. Anything
    // added below it would be skipped in that build as well.
    if (isTPMJ() && isXiaoMi()) return;
    lobbyAwardController.onReqLobbyAward({ reqIsHaveTask: 1 }, 7835);
    lobbyAwardController.onReqLobbyAward({ reqFetchTaskRedcnt: 1 }, 7835);
  }

  showLeftIcon(name: string): void {
    // The name comes from outside, and one that matches no entry is ignored.
    const entry = this.leftIconLayout.getChildByName(name);
    if (entry) entry.active = true;
  }

  /** The server has said what it offers. */
  updateShen(): void {
    this.onShowInfiniteCoins();
  }

  // ---- cards for a week or a month

  onMonthCardBtn(): void {
    // A tap that is turned down ends here, before the waiting notice is up and a request is sent.
    if (!tap(entries.cards)) return;
    showWaiting(entries.cards.wait);
    monthCardController.getActivePageInfo(1, code => {
      // The notice is taken down even if the panel is gone, as it would otherwise stay over the
      // next screen. On success it is left standing while the page opens.
      if (code !== 0 || !this.isValid) hideWaiting();
      else open(entries.cards);
    });
  }

  /** One dot offers the cards, the other one tells of a reward. */
  showCardDots(cards?: Cards): void {
    const { monthCard, weekCard } = cards ?? {};
    if (!cards) return;
    // The dots need both cards. If one is missing the list stays empty, and since "every" is true
    // for an empty list, the length is checked as well.
    const both = monthCard && weekCard ? [monthCard, weekCard] : [];
    const isNew = both.length > 0 && both.every(({ isBuy }) => isBuy === 0);
    this.redMonthCardBuydNode.active = isNew;
    // The two dots exclude each other. Two cards with isBuy 0 light the offer; if one has been
    // bought, a redDot other than 0 on either card lights the reward.
    this.redMonthCardAwardNode.active = !isNew && both.some(({ redDot }) => redDot !== 0);
  }

  // ---- the mystery gift

  onBtnMysteriousGift(): void {
    enter(entries.mysteryGift);
  }

  private checkMysteriousGift(flag: number): void {
    if (flag !== 0) return this.hideMysteriousGiftBtn();
    // A flag of 0 is not enough: a second request fetches the gift's details, and the entry
    // appears if that succeeds and the time is still valid. The popup is queued under the same
    // condition.
    mysteriousGiftController.getActInfo(({ code, data }) => {
      if (!this.isValid) return;
      this.mysteriousGiftNode.active = code === 0 && mysteriousGiftController.isValidTime(data);
      if (this.mysteriousGiftNode.active) lobbyPopUpController.addPopLayer('mysteriousGiftLayer');
    });
  }

  hideMysteriousGiftBtn(): void {
    this.mysteriousGiftNode.active = false;
  }

  // ---- the guide to a game

  onBtnGuideGame42205(): void {
    enter(entries.gameGuide);
  }

  private askForGuide(): void {
    // Without the game on the player's list no request goes out, and the guide's entry stays as it
    // is.
    if (HallData.getHasLoaclGame(GameIDList.NXWTB)) lobbyAwardController.onReqLobbyAward({ cmdid: 1 }, 7827);
  }

  /**
   * Everything in the reply besides "alive" is treated as a possible task. Plain numbers and null
   * are sorted out first, because typeof null is "object" too. One waiting reward is enough for
   * the dot.
   */
  private showGuide({ alive, ...tasks }: { alive: number; [task: string]: number | GuideTask }): void {
    this.guideGame42205.active = alive === 1;
    const isWaiting = (task: number | GuideTask) => typeof task === 'object' && !!task && hasAward(task);
    this.guideGame42205Red.active = Object.values(tasks).some(isWaiting);
  }

  // ---- players who have been away for long

  onBtnNatureBack(): void {
    enter(entries.comeback);
  }

  /** A greeting has to open even if the server's lists don't name it. */
  protected abstract readonly greetsAlways: boolean;

  /**
   * Flag 1 queues the greeting, and flag 2 shows the entry and asks for the tasks. Other values
   * change nothing.
   */
  private onNatureBack(flag: number): void {
    if (flag === 1) lobbyPopUpController.addPopLayer('natureBackGift', this.greetsAlways);
    if (flag !== 2) return;
    HallData.setActiveNatureBack(true);
    this.showNatureBackBtn(true);
    // The count is not known yet; the dot stays off until the reply to the request below sets it.
    this.natureBackRed.active = false;
    lobbyAwardController.onReqLobbyAward({ cmdid: 3 }, 7833);
  }

  private showNatureBack(tasks: { flag: number; leftTime?: number; info?: { redcnt?: number } }): void {
    this.showNatureBackBtn(true);
    this.natureBackLeftTime.text = getTimeStr(tasks.leftTime ?? 0);
    // The count is stored whatever the flag is, but the dot needs flag 1 as well. With flag 0 and
    // redcnt 2, HallData gets 2 and the dot stays dark.
    this.showNatureBackRed(tasks.info?.redcnt, tasks.flag === 1);
  }

  showNatureBackBtn(isShown: boolean): void {
    this.natureBackBtn.active = isShown;
  }

  /**
   * An undefined count is taken as 0, which clears both the stored number and the dot.
   */
  showNatureBackRed(count = 0, mayShow = true): void {
    HallData.setNatureBackRed(count);
    this.natureBackRed.active = mayShow && count > 0;
  }

  // ---- tasks for a large gift

  onBtnattractTask(): void {
    enter(entries.giftTasks);
  }

  private showAttractTask(isShown: boolean): void {
    this.attractTaskBtn.active = isShown;
    if (isShown) lobbyPopUpController.addPopLayer('attractTask');
  }

  // ---- awards for visits, purchases and tasks

  onHuiKuiAct(): void {
    enter(entries.feedbackAwards);
  }

  /**
   * A missing list is treated like an empty one: entry and dot go dark and no popup is queued.
   */
  private showHuiKuiAct(awards: { red: number }[] = []): void {
    this.huiKuiActNode.active = awards.length > 0;
    this.huiKuiActRedNode.active = awards.some(({ red }) => red > 0);
    if (awards.length) lobbyPopUpController.addPopLayer('huiKuiAct');
  }

  // ---- the treasure hunt

  onBtnTreasure(): void {
    enter(entries.treasure);
  }

  /**
   * Runs for the controller's message and for the one from the UI bus. Each time the activity is
   * open it also asks for the popup.
   */
  updateTreasureBaseInfo(): void {
    this.treasureBtn.active = treasureData.openAct;
    if (!treasureData.openAct) return;
    this.updateTreasureRed();
    lobbyPopUpController.addPopLayer('TreasureFaceView');
  }

  updateTreasureRed(): void {
    // Until the base info is there, the dot keeps its last state.
    if (treasureData.baseInfo) this.treasureRed.active = treasureData.baseInfo.red_dot > 0;
  }

  // ---- the lucky box

  onBtnluckyBox(): void {
    this.luckyBoxRed.active = false;
    enter(entries.luckyBox);
  }

  /** 0 shows it. */
  onShowLuckyBox(code: number): void {
    this.luckyBoxBtn.active = code === 0;
    this.onShowLuckyBoxRed(code === 0);
    if (code === 0) lobbyPopUpController.addPopLayer('luckyBoxLayer');
  }

  /** The dot is there once a day. */
  onShowLuckyBoxRed(isWanted: boolean): void {
    // Without a record the time is 0, a day in 1970, so the dot shows on the first call.
    const last = readLocalDataByNumid(UserData.numid, BOX_DOT, 0);
    this.luckyBoxRed.active = isWanted && !Format.isSameDay(last, Date.now());
    // The time is stored when the dot appears, not when the box is opened. If it appears at 9:00,
    // a call at 15:00 on the same day finds that record and turns it off.
    if (this.luckyBoxRed.active) saveLocalDataByNumid(UserData.numid, BOX_DOT, Date.now());
  }

  hideLuckyBoxBtn(): void {
    this.luckyBoxBtn.active = this.luckyBoxRed.active = false;
  }

  // ---- the grand prize match, and a game in which one fishes

  onBtnDaJiangSai(): void {
    enter(entries.prizeMatch);
  }

  onShowDaJiangSai(): void {
    this.daJiangSai.active = false;
  }

  onFishGameBtn(): void {
    const place = HallData.placeOfGame(GameIDList.PZBY);
    // A negative place means that the game is not listed, and nothing is sent. The event counts
    // from 1, so place 0 goes out as 1.
    if (place >= 0) this.emit('hallGameInfoLayer', 'onEnterGameBtn', null, place + 1);
  }
}
