import { Backdrop } from '#kit';
import {
  BottomPanel,
  GameGrid,
  gameItem_DVSK,
  HallBottom_DVSK,
  HallGameInfoLayer_DVSK,
  HallLeftPanel_DVSK,
  HallTopPanel_DVSK,
  LeftPanel,
  NoticeStrip,
  TopPanel,
} from '#lobby/panels/index';
import { HallScene_DVSK, hallBg_DVSK } from '#lobby/scene/index';

export default (
  <node name="Canvas" component={HallScene_DVSK}>
    <Backdrop name="NodeLobbyBg" picture="bg-lobby" component={hallBg_DVSK} />
    <node name="lobbyAniBg" active={false} />
    <LeftPanel view={HallLeftPanel_DVSK} />
    <GameGrid view={HallGameInfoLayer_DVSK} tile={gameItem_DVSK} />
    <NoticeStrip />
    <BottomPanel view={HallBottom_DVSK} />
    <TopPanel view={HallTopPanel_DVSK} />
    <node name="runHorse" />
  </node>
);
