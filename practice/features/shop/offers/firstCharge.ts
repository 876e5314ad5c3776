import { counted, gold, sell } from '../../../gateway/goods';
import { countOf, propsOf, ROSE } from '../../../gateway/props';

/** No real prop: by its count the client knows that the pack was bought. */
const MARKER = 120177;

sell({
  id: 1601,
  shops: [1038],
  name: '首充礼包',
  yuan: 6,
  items: [gold(180_000), counted(ROSE, 5)],
  refusal: player => (countOf(propsOf(player), MARKER) ? '首次充值只可完成一次哦~' : undefined),
  bought(player) {
    propsOf(player).counted[MARKER] = 1;
  },
});
