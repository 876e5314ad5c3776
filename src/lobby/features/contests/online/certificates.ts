import { deployment } from '#framework/config/deployment';

/** Of the match's pages, at its service and at that of the certificates. */
export const MATCH_PATH = '202306/skonlinematch';

/** So long an ended board stands. Only then can its certificates be fetched, and then the next match begins. */
export const DAYS_TO_FETCH = 7;

export interface Certificate {
  /** Where the service makes its picture. */
  page: string;
  /** The colour of its border. */
  frame: string;
  title: string;
  lines: readonly string[];
}

const { title } = deployment.onlineMatch;

export const certificates = {
  joined: {
    page: 'getjoincert',
    frame: 'jade',
    title: '参赛证书',
    lines: [`在${title}中以牌会友、完成比赛`, '特发此证，以作纪念'],
  },
  upper: {
    page: 'certthirty',
    frame: 'gold',
    title: '获奖证书',
    lines: [`荣获${title}“双扣王者”称号`, '特发此证，以资鼓励'],
  },
  lower: {
    page: 'certfifty',
    frame: 'silver',
    title: '获奖证书',
    lines: [`荣获${title}“双扣达人”称号`, '特发此证，以资鼓励'],
  },
} satisfies Record<string, Certificate>;

/** The certificate that a final rank on the total board has earned. */
export function awardFor(rank: number): Certificate | undefined {
  if (rank < 1 || rank > 50) return;
  return rank <= 30 ? certificates.upper : certificates.lower;
}
