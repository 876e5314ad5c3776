import { calls, Edges, type Handler, part, RichText } from '#engine';
import { deployment } from '#framework/config/deployment';
import {
  art,
  Backdrop,
  Button,
  Icon,
  Layer,
  labelStyle,
  Piece,
  RedDot,
  RoundButton,
  Text,
  TitlePlate,
  titleWidth,
  withTap,
} from '#kit';
import { NightPlate, RankBoard, rankArt } from '#lobby/base/ranks/index';
import { BoardTabs } from '../parts/BoardTabs';
import { PrizeTip, TIP_TITLE } from '../parts/PrizeTip';
import { columnsIn, Figure, Headings, StandingRow } from '../parts/Standings';
import { AuditionRankLayer } from './auditionRankLayer';
import { PrizeStage } from './PrizeStage';

const TITLE = `${deployment.tvContest.name}海选`;
const WIDTH = 532;

const TopBar = () => (
  <node name="nodeTop" opacity={0} with={[part(Edges, { left: 0, right: 0 })]}>
    <node size={[400, 112]} with={[part(Edges, { left: 0 })]}>
      <RoundButton
        name="btnBack"
        icon="back"
        width={76}
        on={calls<AuditionRankLayer>('onBtnClose')}
        at={[-138, 0]}
      />
      <TitlePlate text={TITLE} at={[titleWidth(TITLE) / 2 - 80, 0]} />
    </node>
    <node name="infoNode" size={[620, 112]} with={[part(Edges, { right: 0 })]}>
      <NightPlate size={[386, 72]} at={[-87, 0]}>
        <Figure caption="我的积分" labels={['caption', 'txtSelfScore']} at={[-173, 0]} />
        <Button
          name="btnResetScore"
          text="重置"
          on={calls<AuditionRankLayer>('onBtnResetScoreCB')}
          size={[116, 60]}
          at={[128, 0]}
        />
      </NightPlate>
      <RoundButton
        name="btnHistory"
        icon="clock"
        on={calls<AuditionRankLayer>('onBtnRankHistoryCB')}
        at={[160, 0]}
      />
      <RoundButton
        name="btnRule"
        icon="help"
        width={76}
        on={calls<AuditionRankLayer>('onBtnRuleCB')}
        at={[248, 0]}
      />
    </node>
  </node>
);

const Standings = () => (
  <Piece art="panel" name="nodeBottom" size={[566, 504]} at={[360, 11]} opacity={0}>
    <Headings width={WIDTH} at={[0, 216]} />
    <RankBoard size={[WIDTH, 394]} at={[0, -5]} empty="暂无玩家上榜" opacity={0}>
      <StandingRow width={WIDTH}>
        <node name="btnAward" size={[188, 70]} at={[columnsIn(WIDTH).award - 16, 0]} {...withTap({})}>
          <Icon icon="gift" width={36} at={[-76, 0]} />
          <RichText
            name="richTxtAward"
            {...labelStyle('quiet')}
            fontSize={20}
            anchor={[0, 0.5]}
            at={[-56, 0]}
          />
        </node>
      </StandingRow>
    </RankBoard>
    <Text style="quiet" fontSize={20} text="榜单10分钟自动刷新" at={[0, -223]} />
  </Piece>
);

const OwnRank = () => (
  <NightPlate name="nodeRankNum" size={[950, 76]} at={[-168, -311]} opacity={0}>
    <Icon icon="rank" width={52} at={[-430, 0]} />
    <Figure caption="我的排行" labels={['caption', 'txtRank']} at={[-388, 0]} />
    <Figure labels={['txtTitle', 'txtOwnScore']} at={[-130, 0]} />
    <Figure caption="榜单重置剩余" labels={['caption', 'txtLeftDay']} at={[192, 0]} />
  </NightPlate>
);

const Action = (props: { name: string; text: string; on: Handler }) => (
  <Button kind="gold" size={[300, 88]} active={false} {...props} />
);

export default (
  <Layer name="auditionRankLayer" component={AuditionRankLayer}>
    <Backdrop picture={rankArt('bg-stage')} />
    <PrizeStage at={[-225, 0]} />
    <BoardTabs captions={['年榜', '月榜']} tab={[130, 72]} vertical at={[-577, 161]} />
    <RedDot name="sprRedYear" at={[-519, 234]} active={false} />
    <RedDot name="sprRedMonth" at={[-519, 146]} active={false} />
    <Standings />
    <OwnRank />
    <node name="actions" at={[493, -309]} opacity={0}>
      <Action name="btnGetAward" text="领取奖励" on={calls<AuditionRankLayer>('onBtnGetAwardCB')} />
      <Action name="btnApply" text="我要报名" on={calls<AuditionRankLayer>('onBtnApplyCB')} />
      <Action name="btnGoMatch" text="去比赛" on={calls<AuditionRankLayer>('onBtnGoMatchCB')} />
    </node>
    <node size={[0, 112]} with={[part(Edges, { left: 0, right: 0, top: 0, keepSafe: true })]}>
      <TopBar />
    </node>
    <PrizeTip picture={art('icon-gift')}>
      <RichText {...labelStyle('strong')} {...TIP_TITLE} />
    </PrizeTip>
  </Layer>
);
