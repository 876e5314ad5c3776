import { part, Sprite } from '#engine';
import { Backdrop, fill } from '#kit';
import { MarqueePlace } from '#lobby/base/marquee/index';
import { HOSTESS } from '#lobby/base/screens/margins';
import { MovingWallpaper } from '#lobby/base/wallpaper/index';
import { CollectionGrid } from '#lobby/features/games/index';
import { Mascot } from '#lobby/features/inventory/index';
import { BottomPanel } from '../panels/bottom/BottomPanel';
import { HallBottom } from '../panels/bottom/hallBottom';
import { HallLeftPanel } from '../panels/left/hallLeftPanel';
import { LeftPanel } from '../panels/left/LeftPanel';
import { NoticeStrip } from '../panels/NoticeStrip';
import { HallTopPanel } from '../panels/top/hallTopPanel';
import { TopPanel } from '../panels/top/TopPanel';
import { Camera, StillCamera } from './cameras';
import { HallScene } from './hall';
import { hallBg } from './hallBg';

const Cameras = () => (
  <node name="CameraNodes">
    <node name="background" with={[part(Camera, { draws: 'LobbyBack' })]} />
    <node name="panels" with={[part(Camera, { draws: 'LobbyPanels' })]} />
    <node
      name="still"
      active={false}
      with={[part(StillCamera, { takes: 'CanvasLobby', shownBy: 'renderSprite' })]}
    />
    <node name="screen" active={false} with={[part(Camera, { draws: 'renderSprite' })]} />
    <node name="front" with={[part(Camera, { draws: 'LobbyFront' })]} />
  </node>
);

export default (
  <node name="Canvas" component={HallScene}>
    <node name="CanvasLobby" with={[fill]}>
      <node name="LobbyBack" with={[fill]}>
        <Backdrop name="NodeLobbyBg" picture="bg-lobby" component={hallBg} />
        <MovingWallpaper name="lobbyAniBg" active={false} />
      </node>
      <node name="LobbyPanels" with={[fill]}>
        <Mascot />
        <LeftPanel view={HallLeftPanel} isCollection />
        <CollectionGrid />
        <NoticeStrip isCollection />
        <BottomPanel view={HallBottom} isCollection />
        <TopPanel view={HallTopPanel} isCollection />
      </node>
      <node name="LobbyFront" with={[fill]}>
        <MarqueePlace left={HOSTESS} />
      </node>
    </node>
    <Sprite name="renderSprite" opacity={0} with={[fill]} />
    <Cameras />
  </node>
);
