import { Line, type Mishap } from '../stage/Line';

/** What becomes of an answer that matters: it is lost, alone or with the network, or the browser asks twice. */
export const BLOWS = ['lost', 'lost', 'repeated', 'cut'] as const;
type Blow = (typeof BLOWS)[number];

/** A line that fails when it hurts: at the answers by which the servers have changed what the player has. */
export class BadLine extends Line {
  /** For the next such answers. */
  readonly blows: Blow[] = [];
  matters: (reply: string) => boolean = () => false;

  override fateOf(reply: string, possible?: readonly Mishap[]): Mishap | undefined {
    const blow = this.matters(reply) ? this.blows.shift() : undefined;
    if (!blow) return super.fateOf(reply, possible);
    this.note(`${blow}: ${reply}`);
    const isPage = / \//.test(reply);
    if (isPage && blow !== 'cut') return blow === 'lost' ? 'dropped' : 'doubled';
    // What is on a link is lost with it.
    this.fail(blow === 'cut' ? 4 * this.wayOf('late') : 0);
    return isPage ? 'dropped' : undefined;
  }
}
