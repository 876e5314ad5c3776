import { sample } from '#gallery/sample';
import { CARD_BACK_TYPE } from '../../model/gameDefine';
import { cardsNamed } from '../table.fixture';
import { CardFace } from './CardFace';

const ROWS = ['sA hK cQ dJ', 'h7 c9 sT sK', 'd2 js jb', 'jb js'];

export default sample('42038/dealCardLayer', {
  show({ node }) {
    for (const skin of Object.values(CARD_BACK_TYPE)) {
      const [left, y] = [((skin % 3) - 1) * 420 - 80, (1 - Math.floor(skin / 3)) * 235];
      for (const [i, card] of cardsNamed(ROWS[skin % ROWS.length]).entries())
        node.addChild((<CardFace card={card} skin={skin} at={[left + 54 * i, y]} />).build());
    }
  },
});
