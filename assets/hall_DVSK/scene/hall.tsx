/*
 * Lays out the DVSK hall under a `Canvas` node that carries `HallScene_DVSK`. Three panels receive
 * DVSK views, while the grid, notice strip and marquee are used without props; `lobbyAniBg` starts
 * inactive.
 */
import { Backdrop } from '#kit';
import { GameGrid } from '#lobby/games/grid/index';
import { MarqueePlace } from '#lobby/marquee/index';
import {
  BottomPanel,
  HallBottom_DVSK,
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
    <GameGrid />
    <NoticeStrip />
    <BottomPanel view={HallBottom_DVSK} />
    <TopPanel view={HallTopPanel_DVSK} />
    <MarqueePlace />
  </node>
);
