import { Edges, type Puppet, part, Skeleton } from '#engine';
import { Backdrop } from '#kit';
import { MovingWallpaper } from '#lobby/base/wallpaper/index';
import roomItem from './RoomItemScreen';
import { RoomsPage } from './RoomsPage';
import { RoomList } from './roomList';

const shine: Puppet = { look: 'sweep', size: [300, 92], animations: { animation2: { seconds: 3 } } };

export default (
  <RoomsPage
    view={RoomList}
    tile={roomItem}
    backdrop={
      <>
        <Backdrop name="lobbyBgNode" picture="bg-lobby" size={[1500, 750]} />
        <MovingWallpaper name="lobbyAniBg" active={false} with={[part(Edges, { horizontalCenter: 0 })]} />
      </>
    }
    shine={<Skeleton name="quickStartGameAni" puppet={shine} startAnimation="animation2" />}
  />
);
