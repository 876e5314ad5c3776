import { Dialog, Text } from '#kit';
import { NightPlate, RankBoard } from '#lobby/base/ranks/index';
import { BoardTabs } from '../parts/BoardTabs';
import { columnsIn, Figure, Headings, StandingRow } from '../parts/Standings';
import { HistoryRankLayer } from './historyRankLayer';

const WIDTH = 720;

export default (
  <Dialog
    name="historyRankLayer"
    component={HistoryRankLayer}
    title="历史榜单"
    size={[1000, 620]}
    panel="rankNode"
  >
    <BoardTabs
      name="toggleContainer"
      captions={['年度榜', '月度榜']}
      tab={[190, 76]}
      vertical
      at={[-372, 162]}
    />
    <Headings width={WIDTH} at={[106, 234]} />
    <RankBoard size={[WIDTH, 394]} at={[106, 10]} empty="暂无历史榜单">
      <StandingRow width={WIDTH}>
        <Text
          name="txtAward"
          style="amount"
          fontSize={24}
          size={[200, 38]}
          at={[columnsIn(WIDTH).award, 0]}
        />
      </StandingRow>
    </RankBoard>
    <NightPlate size={[936, 72]} at={[0, -244]}>
      <Figure caption="我的排行" labels={['caption', 'txtRank']} at={[-440, 0]} />
      <Figure labels={['txtTitle', 'txtOwnScore']} at={[-180, 0]} />
      <Figure labels={['txtLastTitle', 'txtLeftDay']} at={[140, 0]} />
    </NightPlate>
  </Dialog>
);
