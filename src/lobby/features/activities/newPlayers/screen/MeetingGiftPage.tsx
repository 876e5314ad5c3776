import {
  Component,
  calls,
  component,
  fields,
  Label,
  moves,
  type Puppet,
  type PuppetAnimation,
  RichText,
  Skeleton,
} from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { formatDateTime } from '#framework/format/dateTexts';
import { Piece, Text } from '#kit';
import { BuyButton, Poster, shopArt } from '#lobby/base/offer/index';
import { type NewPlayerAward } from '#lobby/base/requests/subsidies';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { newPlayerArt } from '../art';
import { newPlayerAwardController } from '../newPlayerAwardController';
import { claiming, reportStep } from './claims';

const { go, slideIn, wave } = moves;

type Move = NonNullable<PuppetAnimation['layers']>[number]['move'];

const opened = (lid: Move, gold?: Move): PuppetAnimation['layers'] => [
  { art: shopArt('gold-2'), at: [0, 30], scale: 1.25, move: gold },
  { art: 'gift-body', at: [0, -20] },
  { art: 'gift-lid', at: [30, 100], angle: -14, move: lid },
];

const gift: Puppet = {
  folder: newPlayerArt(''),
  animations: {
    animation1: {
      seconds: 0.8,
      layers: opened(
        [
          go('x', -30, 0, 700, 'backOut'),
          go('y', -120, 0, 700, 'backOut'),
          go('angle', 14, 0, 700, 'backOut'),
        ],
        slideIn(0, -70, 700),
      ),
    },
    animation2: { seconds: 2.4, layers: opened(wave('y', 0, 10, 2400)) },
  },
};

/** The first thing that a new player gets. */
@component('MeetingGiftView')
export class MeetingGiftView extends fields(Component, { box: Skeleton, dates: Label }) {
  show({ sTime, eTime }: NewPlayerAward): void {
    this.node.active = true;
    this.dates.text = `活动时间：\n${formatDateTime(sTime)}-${formatDateTime(eTime)}`;
    this.box.setCompleteListener(({ over }) => over && this.box.setAnimation(0, 'animation2', true));
    this.box.setAnimation(0, 'animation1');
    reportStep('1：见面礼曝光');
  }

  onBtnGetFirstAward(): void {
    newPlayerAwardController.getFirstAward(claiming());
    reportStep('2：见面礼领取点击');
    reportEvent(TK_ID.ZW_TK_EVENT_LOBBY_NEWPLAYERAWARD, '点击新人福利见面礼领奖按钮（即成功进入大厅并交互）');
  }
}

export const MeetingGiftPage = () => (
  <Poster
    name="meetingGift"
    component={MeetingGiftView}
    tone="red"
    hero={{ own: <Skeleton name="box" puppet={gift} scale={0.86} at={[0, -16]} /> }}
    title="新人见面礼"
    line="欢迎光临，一点心意请收下"
    active={false}
  >
    <Piece art="cell-on" size={[450, 200]} at={[0, -18]}>
      <RichText
        bold
        fontSize={28}
        lineHeight={42}
        align="center"
        text="<color=#3A2414>新人福利任务<color=#E02A1E>限时</color>开启，<br/>更有海量金币登录即送！</color>"
        at={[0, 40]}
      />
      <Text name="dates" style="quiet" lineHeight={32} at={[0, -50]} />
    </Piece>
    <BuyButton text="领取" on={calls<MeetingGiftView>('onBtnGetFirstAward')} />
  </Poster>
);
