import { calls, type NodeProps, type Toggle } from '#engine';
import { Tabs } from '#kit';
import { type Period, SELECT_TYPE } from '../config';
import type { PrizePageView } from '../help/PrizePage';
import type { HistoryRankLayer } from '../history/historyRankLayer';
import type { AuditionRankLayer } from '../rank/auditionRankLayer';

interface Props extends NodeProps {
  captions: [year: string, month: string];
  tab: [number, number];
  vertical?: boolean;
}

/** The choice between the two boards. It calls the view's `onBoardTab`. */
export const BoardTabs = ({ captions: [btnRankYear, btnRankMonth], ...props }: Props) => (
  <Tabs
    items={{ btnRankYear, btnRankMonth }}
    on={calls<PrizePageView | HistoryRankLayer | AuditionRankLayer>('onBoardTab')}
    gap={16}
    off="cell"
    {...props}
  />
);

export const periodOf = ({ node }: Toggle): Period =>
  node.name === 'btnRankYear' ? SELECT_TYPE.TYPE_YEAR : SELECT_TYPE.TYPE_MONTH;
