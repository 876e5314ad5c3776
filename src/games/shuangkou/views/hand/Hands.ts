import { tell } from '../../model/bus';
import type { Cards } from '../../model/rules/cardCode';
import { holdsCards } from '../../model/rules/cardOrder';
import { playEffect, SoundConfig } from '../../model/SoundConfig';
import { OWN_SEAT, PARTNER_SEAT } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';
import type { CardView } from '../cards/CardView';
import { setBoomCards, setLiPaiCard } from '../cards/marks';
import { arrange, withGroup } from './arrangement';
import type { Picking } from './Picking';
import { gameLogic } from './turn';

export const SortType = { byValue: 0, byCount: 1 } as const;

/** Another seat's open hand is small, and is there to be read. */
const OPEN_HAND_TINT = 90;

const sort = (cards: Cards): number[] =>
  TableData.getSortHandCardType() === SortType.byValue
    ? gameLogic.sortMaxCardsByValue(cards)
    : gameLogic.sortMaxCardsByNum(cards);

/** Brings a hand of the model into the order in which it is shown. */
export function putInOrder(seat: number): number[] {
  const { cards, groups, positions } = arrange(
    TableData.getHandCards(seat),
    TableData.getLiPaiCards(seat),
    sort,
  );
  TableData.setHandCards(seat, cards);
  TableData.setLiPaiCards(seat, groups, positions);
  return cards;
}

/** Keeps the hands on the table like those of the model, in order and with their marks. */
export class Hands {
  constructor(
    private readonly view: CardView,
    private readonly picking: Picking,
    private readonly onOwnLayout: () => void,
  ) {}

  deal(seat: number): void {
    const isOwn = seat === OWN_SEAT;
    if (isOwn && TableData.getPlayShuffleAni()) return;
    if (isOwn) TableData.clearLiPaiCards(OWN_SEAT);
    this.draw(seat);
    tell('rememberLayer', 'updateMember');
    tell('rememberLayer', 'updateOutRecord', seat, TableData.getGroupOutCard(seat));
    if (isOwn) {
      playEffect(SoundConfig.sortCard);
      this.picking.setLocked(false);
    } else if (seat === PARTNER_SEAT && TableData.getShowTeamCard()) {
      tell('playerPanel', 'showTeamCardSpr', seat, !TableData.getIsOpenCard());
      tell('buttonLayer', 'showLiPai', false, true);
    }
  }

  /** During the deal the own hand is left to it. */
  draw(seat: number): void {
    const isOwn = seat === OWN_SEAT;
    if (isOwn && TableData.getPlayShuffleAni()) return;
    const cards = TableData.isShowCard(seat) ? putInOrder(seat) : [];
    const hand = this.view.setHandCards(seat, cards);
    if (isOwn || TableData.getIsOpenCard()) setBoomCards(hand.cards, gameLogic.getNormalBoom(cards));
    if (!isOwn) return hand.setAllCardsSelect(true, OPEN_HAND_TINT);
    setLiPaiCard(hand.cards, TableData.getLiPaiCardFlags(seat));
    this.picking.clear();
    this.onOwnLayout();
  }

  /** Where the server's copy of the own hand differs, it holds. */
  afterPlay(seat: number): void {
    const [held, checked] = [TableData.getHandCards(seat), TableData.getChechHandCards(seat)];
    const agree = !checked.length || (checked.length === held.length && holdsCards(held, checked));
    if (seat !== OWN_SEAT || agree) return this.draw(seat);
    TableData.setHandCards(seat, checked);
    this.changeOrder(SortType.byValue);
  }

  changeOrder(sortType: number): void {
    TableData.setSortHandCardType(sortType);
    this.setGroups([]);
  }

  groupRaised(): void {
    const { raised } = this.picking;
    if (!raised.length) return;
    this.setGroups(withGroup(this.view.ownHand.ids, TableData.getLiPaiCardFlags(OWN_SEAT), raised));
  }

  setGroups(groups: number[][]): void {
    TableData.setLiPaiCards(OWN_SEAT, groups, []);
    this.draw(OWN_SEAT);
  }
}
