import { component, fields, Node, ScrollView } from '#engine';
import { Closable } from '#framework/views/closable';
import { Piece, Text } from '#kit';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { Fitted } from '#lobby/base/offer/index';
import { awardPicture, awardText } from '../awardLook';
import { AwardStatus, cardsOf, type History } from '../cardPage';
import { MonthCardData, monthCardController } from '../monthCardController';
import type { TableKey } from '../monthConfig';
import { scrollPlaceOf } from './progress';

type Day = History['list'][number];

export const ROW_WIDTH = 840;
/** The middles of the columns. */
export const COLUMNS = { day: -340, login: -90, task: 245 };

const PastAward = ({ award: { type, count }, state, x }: Day['login'] & { x: number }) => (
  <node at={[x, 0]}>
    <Fitted picture={awardPicture(type, count)} size={[76, 60]} at={[-116, 2]} />
    <Text style="strong" fontSize={24} text={awardText(type, count)} size={[130, 34]} at={[-10, 0]} />
    {state === AwardStatus.claimed ? (
      <Text style="strong" fontSize={22} color="#1F9A84" text="已领取" at={[100, 0]} />
    ) : (
      <Text style="quiet" color="#9B7A58" text="未领取" at={[100, 0]} />
    )}
  </node>
);

const DayRow = ({ login, task, day, isToday }: Day & { day: number; isToday: boolean }) => (
  <Piece art={isToday ? 'cell-on' : 'cell'} size={[ROW_WIDTH, 78]}>
    <Text style="heading" fontSize={26} text={`第${day}天`} at={[COLUMNS.day, 0]} />
    <PastAward {...login} x={COLUMNS.login} />
    <PastAward {...task} x={COLUMNS.task} />
  </Piece>
);

/** Every day of a card's period, and what was claimed on it. */
@component('MonthCardAwardInfo')
export class MonthCardAwardInfo extends fields(Closable, { days: ScrollView, content: Node }) {
  setData(card: TableKey): void {
    monthCardController.getHistoryGetAwardList(card, ({ code, data, message }) => {
      if (!this.isValid) return;
      if (code === 0) this.show(data?.list ?? [], cardsOf(MonthCardData.activePageData)[card].sort);
      else showMessage(message || `获取数据失败(code=${code})`);
    });
  }

  show(list: readonly Day[], today: number): void {
    this.content.destroyAllChildren();
    for (const [i, day] of list.entries())
      this.content.addChild((<DayRow {...day} day={i + 1} isToday={i + 1 === today} />).build());
    this.days.scrollToTop();
    if (list.length && today > 1)
      this.scheduleOnce(() => this.days.scrollToPercentVertical(scrollPlaceOf(today, list.length), 1));
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    monthCardAwardInfo: MonthCardAwardInfo;
  }
}
