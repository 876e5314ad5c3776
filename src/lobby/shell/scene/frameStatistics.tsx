import { addPersistentRoot, Component, component, Edges, fields, Label, type Node, part } from '#engine';
import { Text } from '#kit';

const PERIOD = 0.5;

/** How smoothly the client runs: frames a second and the longest of them, in ms. */
@component('FrameStatistics')
class FrameStatistics extends fields(Component, { numbers: Label }) {
  frames = 0;
  seconds = 0;
  longest = 0;

  override update(dt: number): void {
    this.frames++;
    this.seconds += dt;
    this.longest = Math.max(this.longest, dt);
    if (this.seconds < PERIOD) return;
    this.numbers.text = `${Math.round(this.frames / this.seconds)} fps  ${Math.round(this.longest * 1000)} ms`;
    this.frames = this.seconds = this.longest = 0;
  }
}

const screen = (
  <node name="frameStatistics" component={FrameStatistics} with={[part(Edges, { left: 12, bottom: 12 })]}>
    <Text name="numbers" style="scene" fontSize={20} anchor={[0, 0]} />
  </node>
);

let shown: Node | null = null;

/** Stays for the rest of the run. */
export function showFrameStatistics(): void {
  if (shown) return;
  shown = screen.build();
  addPersistentRoot(shown);
}
