import settings from './settings';

type Report = (code: number, message: string) => void;

const Result = { paid: 200, refused: 201, cancelled: 202, unreachable: 203 } as const;

/** By how many ms the hasty store is ahead of the delivery. */
const HASTE = 8000;

/** A store that takes no money, but tells the order server that it has. */
export const store = {
  orderServer: settings.orders,
  /**
   * One that is 'hasty' reports a payment at once, and lets the order server know later; one that 'forgets' takes the
   * payment and never reports it. For a test to change.
   */
  behaviour: 'pays' as 'pays' | 'hasty' | 'forgets' | 'cancels' | 'silent',

  pay({ ext }: { ext: string }, report: Report): void {
    if (store.behaviour === 'silent') return;
    if (store.behaviour === 'hasty') {
      setTimeout(confirm, HASTE, ext);
      return report(Result.paid, 'success');
    }
    const outcome = store.behaviour === 'cancels' ? Promise.resolve(Result.cancelled) : confirm(ext);
    if (store.behaviour !== 'forgets')
      outcome.then(code => report(code, code === Result.paid ? 'success' : ''));
  },
};

async function confirm(ext: string): Promise<number> {
  try {
    const body = JSON.stringify({ private_order_no: JSON.parse(ext).private_order_no });
    const response = await fetch(`${store.orderServer}/order/paid`, { method: 'POST', body });
    const { code } = (await response.json()) as { code: number };
    return code === 0 ? Result.paid : Result.refused;
  } catch {
    return Result.unreachable;
  }
}
