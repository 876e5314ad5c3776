import { Component, component, fields, Label, type NodeProps, part } from '#engine';
import { threeShortUnits } from '#framework/format/times';
import { Icon, Piece, Text } from '#kit';

@component('SaleClockView')
class SaleClockView extends fields(Component, { timeLeft: Label }) {
  /** In seconds. */
  end = 0;

  override onEnable(): void {
    this.schedule(this.tick, 1);
    this.tick();
  }

  private tick(): void {
    const left = Math.floor(this.end - Date.now() / 1000);
    this.timeLeft.text = threeShortUnits(left);
    if (left <= 0) this.node.active = false;
  }
}

/** How long a sale goes on. */
export const SaleClock = ({ end, ...props }: NodeProps & { end: number }) => (
  <Piece art="badge" name="Sprite_time" size={[176, 34]} with={[part(SaleClockView, { end })]} {...props}>
    <Icon icon="clock" width={26} at={[-68, 1]} />
    <Text name="timeLeft" style="light" bold fontSize={20} size={[132, 28]} at={[14, 2]} />
  </Piece>
);
