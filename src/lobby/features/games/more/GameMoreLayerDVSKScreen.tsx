import { calls, part, Sprite, Toggle } from '#engine';
import { Dialog, Pages, Row } from '#kit';
import { GameTile } from '../grid/GameTile';
import { gameItem_DVSK } from '../grid/gameItem_DVSK';
import { gameMoreLayer } from './gameMoreLayer';

export default (
  <Dialog name="gameMoreLayer" component={gameMoreLayer} title="更多游戏" size={[920, 570]}>
    <Pages
      name="ZW_MoreGame_PageView"
      size={[860, 476]}
      at={[0, 2]}
      onTurn={calls<gameMoreLayer>('onTouchBgPageView')}
    />
    <Row name="ZW_MoreGame_PageIndex" spacing={14} at={[0, -246]} />
    <node name="templates" active={false}>
      <node name="ZW_MoreGame_Item" size={[860, 476]}>
        {[0, 1, 2, 3, 4, 5].map(i => (
          <GameTile name={`game${i}`} view={gameItem_DVSK} />
        ))}
      </node>
      <node
        name="ZW_PageIndex_Item"
        size={[22, 22]}
        with={[part(Toggle, { interactable: false, greys: false })]}
      >
        <Sprite name="bg" src="hall:res/texture/moreGames/dot" />
        <Sprite name="checkmark" src="hall:res/texture/moreGames/dot-on" />
      </node>
    </node>
  </Dialog>
);
