import { CALM, Line, type Mishap } from '../stage/Line';

/**
 * What becomes of a request that matters: it never reaches the servers, or its answer is lost, alone, with the links or
 * with the whole network, or the browser asks twice.
 */
export const BLOWS = ['unsent', 'lost', 'lost', 'links cut', 'no network', 'repeated'] as const;
type Blow = (typeof BLOWS)[number];

/** A line that fails when it hurts: at the answers by which the servers have changed what the player has. */
export class BadLine extends Line {
  matters: (reply: string) => boolean = () => false;
  /** For the next such answer. */
  private blow?: Blow;

  strike(blow: Blow): void {
    if (blow === 'unsent') this.fail(this.wayOf('late'));
    else this.blow = blow;
  }

  calmDown(): void {
    this.weather = CALM;
    this.blow = undefined;
  }

  override fateOf(reply: string, possible?: readonly Mishap[]): Mishap | undefined {
    const blow = this.matters(reply) ? this.blow : undefined;
    if (!blow) return super.fateOf(reply, possible);
    this.blow = undefined;
    this.note(`${blow}: ${reply}`);
    const isPage = / \//.test(reply);
    if (isPage && blow === 'repeated') return 'doubled';
    // What is on a link is lost with it.
    if (!isPage || blow !== 'lost') this.fail(blow === 'no network' ? 4 * this.wayOf('late') : 0);
    return isPage ? 'dropped' : undefined;
  }
}
