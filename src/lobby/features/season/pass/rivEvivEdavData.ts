import { visitState } from '#session/visit';
import { type PassPage, type PassState, readPage } from './records';

/** What the service has last told of the battle pass. */
export class RivEvivEdavData {
  static new = (): RivEvivEdavData => rivEvivEdavData;

  private activePageData: PassPage | null = null;
  private activeReddot: PassState | null = null;

  setActivePageData(page: PassPage | null): void {
    this.activePageData = page;
  }

  /** An empty page until one has come. */
  getActivePageData(): PassPage {
    return this.activePageData ?? readPage({});
  }

  setActiveReddot(state: PassState | null): void {
    this.activeReddot = state;
  }

  getActiveReddot(): PassState | null {
    return this.activeReddot;
  }
}

export const rivEvivEdavData = visitState(() => new RivEvivEdavData());
