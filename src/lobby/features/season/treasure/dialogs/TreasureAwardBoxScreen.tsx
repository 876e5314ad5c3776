import { component, fields, Node } from '#engine';
import { sound } from '#framework/sound/sound';
import { baseUI } from '#framework/views/baseUI';
import { refill } from '#kit';
import { SoundConfig } from '#lobby/base/data/soundConfig';
import { RewardPopup, revealed } from '../../common/RewardPopup';
import type { PrizeFace } from '../awardFaces';
import { AwardItem } from '../items/AwardItem';

const COLUMNS = 5;
const STEP = 150;

/** Up to five in a centred row, more in a grid. */
function placeOf(i: number, count: number): [number, number] {
  const x = STEP * ((i % COLUMNS) - (Math.min(count, COLUMNS) - 1) / 2);
  return [x, count > COLUMNS ? 110 - 180 * Math.floor(i / COLUMNS) : 0];
}

/** Shows what the hunt has brought. */
@component('TreasureAwardBox')
export class TreasureAwardBox extends fields(baseUI, { scenery: Node, gift: Node, items: Node }) {
  /** `seen` is called when the player closes it, and not when it goes with the scene. */
  onUpdateData(faces: readonly PrizeFace[], seen?: () => void): void {
    const isLarge = faces.length > COLUMNS;
    this.whenClosed = seen;
    this.scenery.y = isLarge ? 150 : 0;
    this.gift.active = !isLarge;
    this.items.scale = isLarge ? 1.15 : 1.4;
    sound.playEffect(SoundConfig.goldAward, false, 'hall');
    const items = faces.map((face, i) => (
      <AwardItem face={face} nameColor="#FFFBF0" at={placeOf(i, faces.length)} with={revealed()} />
    ));
    refill(this.items, items);
  }
}

export default (
  <RewardPopup name="TreasureAwardBox" component={TreasureAwardBox}>
    <node name="items" at={[0, -40]} />
  </RewardPopup>
);

declare module '#framework/uibus/views' {
  interface Views {
    treasureAwardBox: TreasureAwardBox;
  }
}
