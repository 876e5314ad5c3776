import { getScene, type Node, toLocal, toScene } from '#engine';
import { getSceneName } from '#framework/bundles/sceneMemory';
import { SceneName } from '#framework/config/sceneName';
import { ControllerChannel } from '#framework/events/controllerChannel';
import { Hall } from '#framework/hall';
import { pfbm } from '#framework/ui/pfbm';
import { RoomData } from '#session/rooms/index';
import { GameIDList } from '../data/gameIDList';
import { HallData } from '../data/hallData';
import { lobbyToolUtil } from '../tools/lobbyToolUtil';

/** The kinds of announcements, the most important first. */
const runHorseType = ['daJiangSai', 'vip', 'gameWin', 'exchange', 'treasure', 'default'] as const;
type HorseType = (typeof runHorseType)[number];

/** An announcement. */
export interface HorseData {
  horseType: HorseType;
  /** Can have markup. */
  msg: string;
  /** The level of a VIP player. */
  vip?: number;
  /** Where somebody has won. */
  gameid?: number | string;
}

type HorseMessages = {
  /** For the treasure hunt's own marquee. */
  runHorseTreasure: [line: HorseData];
};

const isKnown = (type: unknown): type is HorseType => runHorseType.includes(type as HorseType);

/** Older ones of a kind are dropped: they wait for as long as the player is at a table. */
const MOST = 50;
/** The tables of mahjong lie above their empty place for the marquee. */
const IN_FRONT = 10_000;

/** Where the running scene has room for the marquee. */
export const marqueePlace = (): Node | null => canvas()?.find('runHorse') ?? null;

const canvas = () => getScene()?.getChildByName('Canvas');

/** Shows announcements one after another, in the lobby and at the tables. */
class RunHorseController extends ControllerChannel<HorseMessages> {
  readonly className = 'runHorseController';
  /** Oldest first. */
  private _allList = new Map<HorseType, HorseData[]>();
  private _nowShowHorse: HorseData | null = null;
  private _hadInit = false;
  /** The latest look into the lists has found something. */
  private _isShow = false;
  /** Seconds since then. */
  private _addTime = 0;
  /** Seconds for which a line runs, and until the next one. */
  private readonly _showTime = 8;
  private readonly _jianGeTime = 5;
  private clock?: ReturnType<typeof setInterval>;

  startShowHorse(): void {
    if (lobbyToolUtil.getSrsIsIntranet()) return;
    if (!this._hadInit) this.stopAllTimer();
    this._hadInit = true;
    clearInterval(this.clock);
    this.clock = setInterval(() => this.tick(), 1000);
  }

  stopAllTimer(): void {
    clearInterval(this.clock);
    this._allList.clear();
    this._hadInit = this._isShow = false;
    this._addTime = 0;
  }

  addHorseData(line: HorseData): void {
    const { horseType } = line;
    const isHeard =
      this._hadInit && !lobbyToolUtil.getSrsIsIntranet() && getSceneName() !== SceneName.loading;
    if (!isHeard || !isKnown(horseType)) return;
    this._allList.set(horseType, [...this.waiting(horseType), line].slice(-MOST));
    if (horseType === 'treasure') this.HandleMsg('runHorseTreasure', line);
  }

  getHadInit(): boolean {
    return this._hadInit;
  }
  getShowTime(): number {
    return this._showTime;
  }
  getNowShowHorse(): HorseData | null {
    return this._nowShowHorse;
  }

  private waiting(type: HorseType): HorseData[] {
    return this._allList.get(type) ?? [];
  }

  private tick(): void {
    if (getSceneName() === SceneName.loading) return this.stopAllTimer();
    const place = marqueePlace();
    // Between two scenes there is none.
    if (!place) return;
    this._addTime++;
    if (this._isShow && this._addTime < this._showTime + this._jianGeTime) return;
    this._addTime = 0;
    const line = this.takeNext();
    this._isShow = !!line;
    if (!line) return;
    this._nowShowHorse = line;
    showMarquee(place);
  }

  private takeNext(): HorseData | null {
    for (const type of runHorseType) {
      const lines = this.waiting(type);
      const index = lines.findIndex(fitsHere);
      if (index >= 0) return lines.splice(index, 1)[0];
    }
    return null;
  }
}

/** At a table only the game that is played there counts. */
function fitsHere({ horseType, gameid = 0 }: HorseData): boolean {
  const isWin = horseType === 'gameWin';
  if (getSceneName() !== SceneName.hall) return isWin && Number(gameid) === RoomData.getCurGameId();
  if (isWin) return HallData.getHasLoaclGame(gameid);
  return horseType !== 'exchange' || HallData.getExchangeShowVisivle();
}

function showMarquee(place: Node): void {
  const front = getSceneName() === String(GameIDList.TPMJ) ? canvas() : null;
  const marquee = pfbm.async().ui('runHorse', '', SceneName.hall, front ?? place);
  if (!front) marquee.show();
  else {
    const { x, y } = toLocal(front, toScene(place, { x: 0, y: 0 }));
    marquee.show(node => Object.assign(node, { x, y, scale: place.scale })).top(IN_FRONT);
  }
}

export const runHorseController = new RunHorseController();

declare module '#framework/hall' {
  interface HallServices {
    runHorseController: RunHorseController;
  }
}

Hall.add('runHorseController', runHorseController);
