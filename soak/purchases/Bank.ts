import type { Random } from '../../practice/gateway/random';
import type { Time } from '../stage/time';

/** What the client tells a store. */
interface Request {
  ext: string;
  product_price: number;
}
type Report = (code: number, message: string) => void;

const Result = { paid: 200, refused: 201, cancelled: 202, unreachable: 203 } as const;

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
/** How the store treats a payment. */
type Manner = (typeof MANNERS)[number];

export interface Payment {
  manner: Manner;
  yuan: number;
  begun: number;
  /** When the player's money was taken. */
  paid?: number;
  /** When the game has heard of it, well or ill. */
  told?: number;
  /** The order service knows of it. */
  isSettled?: boolean;
  /** Why it wanted nothing of it. Then the store has given the money back. */
  refusal?: string;
}

/** The store, as the player sees it: outside the game, and going on when that is closed. */
export class Bank {
  readonly payments: Payment[] = [];
  settled = (): void => {};
  /** For the next payment; then it simply pays. */
  private manner: Manner = 'pays';

  constructor(
    private readonly time: Time,
    private readonly random: Random,
    /** Tells the order service that an order is paid. */
    private readonly confirm: (orderno: string) => { code: number; message: string },
    private readonly note: (text: string) => void,
  ) {}

  begin(manner: Manner): void {
    this.manner = manner;
  }

  /** While this is so, the player looks at the store and not at the game. */
  get isOpen(): boolean {
    return this.payments.some(({ manner, paid }) => manner === 'needs an SMS' && !paid);
  }

  get isBusy(): boolean {
    return this.payments.some(
      ({ manner, isSettled }) => manner !== 'is silent' && manner !== 'cancels' && !isSettled,
    );
  }

  readonly pay = ({ ext, product_price: yuan }: Request, tell: Report): void => {
    const { manner, random, time } = this;
    const orderno: string = JSON.parse(ext).private_order_no;
    const payment: Payment = { manner, yuan, begun: time.exactly() };
    const report = time.onPage<Parameters<Report>>((...result) => {
      payment.told ??= time.exactly();
      tell(...result);
    });
    const settle = () => this.settle(payment, orderno);
    const soon = random.between(0.2, 4);
    this.manner = 'pays';
    this.payments.push(payment);
    this.note(`the store ${manner}`);
    if (manner === 'is silent') return;
    if (manner === 'cancels') return void time.after(soon, () => report(Result.cancelled, ''));
    time.after(manner === 'needs an SMS' ? random.between(65, 150) : soon, () => {
      payment.paid = time.exactly();
      if (manner === 'is late') {
        time.after(random.between(1, 40), settle);
        return report(Result.paid, 'success');
      }
      const code = settle();
      if (manner === 'forgets to tell') return;
      if (manner === 'loses its answer') return report(Result.unreachable, '');
      report(code, code === Result.paid ? 'success' : '');
      if (manner !== 'tells twice') return;
      time.after(random.between(0, 5), settle);
      time.after(random.between(0, 5), () => report(code, 'success'));
    });
  };

  private settle(payment: Payment, orderno: string): number {
    const { code, message } = this.confirm(orderno);
    Object.assign(payment, { isSettled: true, refusal: code ? message : undefined });
    this.settled();
    this.note(code ? 'the store gives the money back' : 'the order service knows of the payment');
    return code ? Result.refused : Result.paid;
  }
}
