import { calls, Layout, part, Sprite } from '#engine';
import { Dialog, ScrollBox, Tabs } from '#kit';
import { GameInfoList } from '#lobby/base/data/gameInfoList';
import { gamelistRule, ruleLayer } from './ruleLayer';

const HEIGHT = 510;
const TAB: [number, number] = [184, 60];

const names = Object.fromEntries(gamelistRule.map((id, i) => [i, GameInfoList[id]?.name ?? '']));

export default (
  <Dialog
    name="ruleLayer"
    component={ruleLayer}
    binds={{ Sprite_Bg: 'bg' }}
    title="玩法规则"
    size={[1000, 600]}
  >
    <ScrollBox size={[TAB[0], HEIGHT]} at={[-384, -16]}>
      <Tabs
        name="toggleGroup"
        items={names}
        on={calls<ruleLayer>('onBtnLeftBtnList')}
        tab={TAB}
        vertical
        with={[part(Layout, { type: 'column', resize: 'container', spacingY: 10 })]}
      />
    </ScrollBox>
    <ScrollBox name="scrollView" size={[760, HEIGHT]} at={[100, -16]}>
      <Sprite name="item" />
    </ScrollBox>
  </Dialog>
);
