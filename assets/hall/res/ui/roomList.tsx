/*
 * Composes the room list page from its view, the tile element, a backdrop and a sweep effect. The
 * extra background sprite starts inactive, so it stays hidden until something activates it.
 */
import { Edges, type Puppet, part, Skeleton, Sprite } from '#engine';
import { art, Backdrop } from '#kit';
import { RoomList, RoomsPage } from '#lobby/rooms/list/index';
import roomItem from './roomItem';

/**
 * `startAnimation` below must name a key of `animations`; here `animation2` lasts 3 seconds.
 */
const shine: Puppet = { look: 'sweep', size: [300, 92], animations: { animation2: { seconds: 3 } } };

export default (
  <RoomsPage
    view={RoomList}
    tile={roomItem}
    backdrop={
      <>
        <Backdrop name="lobbyBgNode" picture="bg-lobby" size={[1500, 750]} />
        <Sprite
          name="lobbyAniBg"
          src={art('bg-login')}
          active={false}
          with={[part(Edges, { horizontalCenter: 0 })]}
        />
      </>
    }
    shine={<Skeleton name="quickStartGameAni" puppet={shine} startAnimation="animation2" />}
  />
);
