/*
 * Builds the lobby's bottom bar under one node that carries the caller's view component: four
 * feature buttons at the lower left and the gold quick start button at the lower right. Taps are
 * given as handler names in strings, so renaming a handler in the view means renaming it here too.
 * The quickStartGameLabel starts without text; the view looks it up by that name and writes the
 * game and stake into it.
 */
import { type ComponentClass, Edges, part } from '#engine';
import { Button, Row, SignButton, Text } from '#kit';
import { fill, margin } from './margins';

interface Props {
  view: ComponentClass;
}

export const BottomPanel = ({ view }: Props) => (
  <node name="hallBottom" component={view} with={[part(Edges, fill)]}>
    <Row
      name="entries"
      spacing={48}
      size={[496, 98]}
      with={[part(Edges, { left: 40, bottom: 8, keepSafe: true })]}
    >
      <SignButton name="storeBtnAni" icon="shop" text="商城" on="onComingSoon" />
      <SignButton name="bagBtn" icon="bag" text="背包" on="onComingSoon" />
      <SignButton name="taskBtn" icon="task" text="任务" on="onComingSoon" />
      <SignButton name="boxroomBtn" icon="friends" text="好友" on="onComingSoon" />
    </Row>
    <Button
      name="quickStartBtn"
      kind="gold"
      size={[300, 92]}
      on="onQuickStartGameBtn"
      with={[part(Edges, { right: margin.edge, bottom: 20, keepSafe: true })]}
    >
      <Text style="gold" text="快速开始" fontSize={34} at={[0, 16]} />
      <Text
        name="quickStartGameLabel"
        style="gold"
        bold={false}
        fontSize={20}
        size={[240, 28]}
        at={[0, -19]}
      />
    </Button>
  </node>
);
