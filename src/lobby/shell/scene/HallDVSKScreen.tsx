import { Backdrop } from '#kit';
import { MarqueePlace } from '#lobby/base/marquee/index';
import { GameGrid } from '#lobby/features/games/index';
import { HallTouchRotation_DVSK } from '#lobby/features/inventory/index';
import { BottomPanel } from '../panels/bottom/BottomPanel';
import { HallBottom_DVSK } from '../panels/bottom/hallBottom_DVSK';
import { HallLeftPanel_DVSK } from '../panels/left/hallLeftPanel_DVSK';
import { LeftPanel } from '../panels/left/LeftPanel';
import { NoticeStrip } from '../panels/NoticeStrip';
import { HallTopPanel_DVSK } from '../panels/top/hallTopPanel_DVSK';
import { TopPanel } from '../panels/top/TopPanel';
import { HallScene_DVSK } from './hall_DVSK';
import { hallBg_DVSK } from './hallBg';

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
    <node name="role" component={HallTouchRotation_DVSK} />
  </node>
);
