/*
 * Draws the sign-in page with one leaf for each entry of the sign list, and handles the taps on
 * them. `show` keeps the list and refills the leaves from it; a tapped leaf sends back its place,
 * which `onBtnGetSignInAward` looks up in the kept list. A day with wallpapers goes to the
 * chooser, which gets a claim callback only while the day can be claimed, and any other day is
 * claimed at once. `init` has to hand over the chooser first, or a tap on a wallpaper day opens
 * nothing.
 */
import { Component, calls, component, fields, Node, type NodeProps, Sprite } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { art, Badge, refill, Text, withTap } from '#kit';
import { showMsg } from '#lobby/base/boxes/showMsg';
import { playClick } from '#lobby/base/data/soundConfig';
import { Fitted, moving, propPicture, Stamp, shopArt } from '#lobby/base/offer/index';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { dailyArt, Glow } from '../../tasks/frames';
import { newPlayerArt } from '../art';
import { newPlayerAwardController } from '../newPlayerAwardController';
import { type SignDay, Status, type Welfare } from '../welfare';
import type { ChooseScene } from './ChooseScene';
import { claiming, reportStep } from './claims';
import { wallpapersOf } from './rules';

const WEEK = 7;
const SMALL = { size: [176, 180], day: 55, picture: [124, 78], title: -59, fontSize: 22 } as const;
const LARGE = { size: [330, 368], day: 144, picture: [230, 200], title: -128, fontSize: 30 } as const;

/**
 * `every` holds for an empty list too, so a day without awards is pictured as gold.
 */
const isGoldOnly = ({ awards }: SignDay): boolean => awards.every(({ type }) => type === 'gold');

/** The heaps of gold grow from one gold day to the next. */
function pictureOf(day: SignDay, days: readonly SignDay[]): string | undefined {
  // With gold on days 1, 2 and 4, day 4 is the third gold day and gets `gold-3`; from the sixth
  // gold day on it stays at `gold-6`. `indexOf` compares by identity, so `day` must be an element
  // of `days` itself.
  if (isGoldOnly(day)) return shopArt(`gold-${Math.min(6, days.filter(isGoldOnly).indexOf(day) + 1)}`);
  const wallpaper = wallpapersOf(day)?.plist[0];
  if (wallpaper) return propPicture(wallpaper.id);
  return day === days.at(-1) ? newPlayerArt('purse-large') : art('icon-gift');
}

function Leaf({
  days,
  place,
  isToday,
  ...props
}: NodeProps & { days: SignDay[]; place: number; isToday: boolean }) {
  const day = days[place];
  const isLarge = days.length === WEEK && place === WEEK - 1;
  const { size, fontSize, ...spots } = isLarge ? LARGE : SMALL;
  const canGet = day.status === Status.canGet;
  // Only taken and missed days get a stamp; for claimable and locked ones the lookup gives
  // undefined.
  const stamp = { [Status.hadGet]: '已领取', [Status.noFinish]: '已错过' }[day.status];
  // A locked day can be tapped only if it has wallpapers to preview. A stamped day has no action,
  // which also turns off its tap below.
  const action = canGet ? '领取' : !stamp && wallpapersOf(day) && '预览';
  const leaf = isToday || canGet ? 'leaf-today' : stamp ? 'leaf-done' : 'leaf';
  const tap = {
    on: calls<NewPlayerSignIn>('onBtnGetSignInAward'),
    data: place,
    interactable: !!action,
    greys: false,
  };
  return (
    <node name={`day${place + 1}`} size={[...size]} {...withTap(tap, props)}>
      {canGet ? <Glow size={[size[0] * 1.26, size[1] * 1.26]} /> : null}
      <Sprite src={dailyArt(isLarge ? 'leaf-seventh' : leaf)} />
      <Text style="lightStrong" fontSize={fontSize + 2} text={`第${place + 1}天`} at={[0, spots.day]} />
      <Fitted picture={pictureOf(day, days)} size={[...spots.picture]} at={[0, -4]} />
      <Text
        style={isLarge ? 'lightStrong' : 'amount'}
        fontSize={fontSize}
        text={day.title}
        size={[size[0] - 30, 36]}
        at={[0, spots.title]}
      />
      {stamp ? <Stamp text={stamp} scale={0.56} at={[0, -2]} /> : null}
      {action ? <Badge text={action} at={[size[0] / 2 - 30, spots.day - 40]} with={moving('pulse')} /> : null}
    </node>
  );
}

/** A week has its seventh day large beside the others; any other number of days stands in rows of four. */
function spotOf(place: number, count: number): [number, number] {
  // Place 5 of 8 is the second in the second row: x = 1 * 200 - 300 = -100, y = 94 - 188 = -94.
  if (count !== WEEK) return [(place % 4) * 200 - 300, 94 - Math.floor(place / 4) * 188];
  return place === WEEK - 1 ? [279, 0] : [(place % 3) * 186 - 354, 94 - Math.floor(place / 3) * 188];
}

/** An award for each of the first days. On one of them the player chooses wallpapers. */
@component('NewPlayerSignIn')
export class NewPlayerSignIn extends fields(Component, { leaves: Node }) {
  private days: SignDay[] = [];
  private chooser?: ChooseScene;

  init(chooser: ChooseScene): void {
    this.chooser = chooser;
  }

  show({ sort, pageSign: { signList } }: Welfare): void {
    // `sort` counts from 1 and places from 0. From day 8 on this stays at 7, which matches no leaf
    // of a seven-day list, so none is marked as today.
    const today = Math.min(sort - 1, WEEK);
    this.days = signList;
    refill(
      this.leaves,
      signList.map((_, i) => (
        <Leaf days={signList} place={i} isToday={i === today} at={spotOf(i, signList.length)} />
      )),
    );
  }

  onBtnGetSignInAward(_touch: unknown, place: number): void {
    const day = this.days[place];
    const wallpapers = wallpapersOf(day);
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_SIGN_AWARD, `点击签到奖励${day.sort}`);
    if (wallpapers) {
      playClick();
      // The request gets `showMsg` directly here, without the click sound and waiting box of
      // `claiming`, because the click has already played when the chooser opened.
      const claim = (ids: string) => newPlayerAwardController.getSignAward(showMsg, day.sort, ids);
      this.chooser?.showScene(wallpapers, day.status === Status.canGet ? claim : undefined);
    } else {
      newPlayerAwardController.getSignAward(claiming(), day.sort);
      reportStep('6：新人签到领取点击');
    }
  }
}

export const SignPage = () => (
  <node name="signPage" component={NewPlayerSignIn} active={false}>
    <Text style="heading" text="新人七日礼，天天都有惊喜" at={[0, 212]} />
    <node name="leaves" at={[0, -30]} />
    <Text style="quiet" text="每天的奖励只能在当天领取，记得常回来看看" at={[0, -254]} />
  </node>
);
