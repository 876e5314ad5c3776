import type { Node, NodeProps } from '#engine';
import { Icon, Piece, Row, Text } from '#kit';

/** Stands where the button of a claim was. */
export const Done = ({ text = '已领取', ...props }: NodeProps & { text?: string }) => (
  <Row name="done" spacing={4} {...props}>
    <Icon icon="check" width={38} />
    <Text style="strong" color="#14665A" text={text} />
  </Row>
);

const RIM = 4;

function fillWidth(bar: { width: number; height: number }, share: number): number {
  const part = share > 0 ? Math.min(1, share) : 0;
  return part && Math.max(bar.height, part * (bar.width - 2 * RIM));
}

/** Filled by a share from 0 to 1, now or later with `fillBar`. */
export const Bar = ({ share = 0, size = [230, 24], children, ...props }: NodeProps & { share?: number }) => {
  const [width, height] = size;
  const filled = fillWidth({ width, height }, share);
  return (
    <Piece art="progress-bg" name="bar" size={size} {...props}>
      <Piece
        art="progress-fill"
        name="fill"
        active={filled > 0}
        size={[filled, height - 2 * RIM]}
        anchor={[0, 0.5]}
        at={[RIM - width / 2, 0]}
      />
      {children}
    </Piece>
  );
};

export function fillBar(bar: Node, share: number): void {
  const width = fillWidth(bar, share);
  Object.assign(bar.children[0], { width, active: width > 0 });
}
