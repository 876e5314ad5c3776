import { Component, component, Edges, Label, part } from '#engine';
import { Text } from '#kit';

/** For windows that cover the table's own clock: how long the player can wait before he loses his seat. */
@component('StartLimit')
export class StartLimit extends Component {
  /** In seconds. 0 hides it. */
  left = (): number => 0;

  override update(): void {
    const left = this.left();
    (this.getComponent(Label) as Label).text = left > 0 ? `请在${left}秒内开始游戏` : '';
  }
}

/** At the lower edge, beside the buttons of results and what posters say there in the middle. */
export const StartLimitText = () => (
  <Text
    name="startLimit"
    component={StartLimit}
    style="scene"
    fontSize={28}
    color="#FFD15C"
    with={[part(Edges, { horizontalCenter: -460, bottom: 6 })]}
  />
);
