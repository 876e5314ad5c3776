import type { Random } from '../../practice/gateway/random';
import type { Time } from '../stage/time';

type Report = (code: number, message: string) => void;

const Result = { paid: 200, refused: 201, cancelled: 202, unreachable: 203 } as const;

/** How the store treats a payment. */
export const MANNERS = [
  'pays',
  'is late',
  'needs an SMS',
  'forgets to tell',
  'tells twice',
  'loses its answer',
  'is silent',
  'cancels',
] as const;
export type Manner = (typeof MANNERS)[number];

export interface Payment {
  orderno: string;
  manner: Manner;
  begun: number;
  /** When the player's money was taken. */
  paid?: number;
  isRefunded?: boolean;
  isSettled?: boolean;
}

/** The store, as the player sees it: outside the game, and going on when that is closed. */
export class Bank {
  readonly payments: Payment[] = [];
  settled = (): unknown => undefined;
  /** For the next payment; then it simply pays. */
  private manner: Manner = 'pays';

  constructor(
    private readonly time: Time,
    private readonly random: Random,
    /** Tells the order service that an order is paid. */
    private readonly confirm: (orderno: string) => { code: number },
    private readonly note: (text: string) => void,
  ) {}

  /** While this is so, the player looks at the store and not at the game. */
  get isOpen(): boolean {
    return this.payments.some(({ manner, paid }) => manner === 'needs an SMS' && !paid);
  }

  begin(manner: Manner): void {
    this.manner = manner;
  }

  get isBusy(): boolean {
    const waits = ['is silent', 'cancels'];
    return this.payments.some(({ manner, isSettled }) => !waits.includes(manner) && !isSettled);
  }

  readonly pay = ({ ext }: { ext: string }, tell: Report): void => {
    const { random, time } = this;
    const orderno: string = JSON.parse(ext).private_order_no;
    const { manner } = this;
    this.manner = 'pays';
    const payment: Payment = { orderno, manner, begun: time.exactly() };
    this.payments.push(payment);
    this.note(`the store ${manner}`);
    const report = time.onPage(tell);
    const soon = random.between(0.2, 4);
    if (manner === 'is silent') return;
    if (manner === 'cancels') return void time.after(soon, () => report(Result.cancelled, ''));
    time.after(manner === 'needs an SMS' ? random.between(65, 150) : soon, () => {
      payment.paid = time.exactly();
      if (manner === 'is late') {
        time.after(random.between(1, 40), () => this.settle(payment));
        return report(Result.paid, 'success');
      }
      const code = this.settle(payment);
      if (manner === 'forgets to tell') return;
      if (manner === 'loses its answer') return report(Result.unreachable, '');
      report(code, code === Result.paid ? 'success' : '');
      if (manner === 'tells twice') {
        time.after(random.between(0, 5), () => this.settle(payment));
        time.after(random.between(0, 5), () => report(code, 'success'));
      }
    });
  };

  private settle(payment: Payment): number {
    const { code } = this.confirm(payment.orderno);
    payment.isRefunded = code !== 0;
    payment.isSettled = true;
    this.settled();
    this.note(code ? 'the store gives the money back' : 'the order service knows of the payment');
    return code ? Result.refused : Result.paid;
  }
}
