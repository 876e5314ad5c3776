import { type Handler, Layout, part } from '#engine';
import { Tabs } from '#kit';

/** Where the page beside the tabs has its middle, in a dialog of 1000 x 610. It has room for 750 x 510. */
export const PAGE_AT: [number, number] = [94, -14];

/** The tabs at the left side of a large dialog. A hidden one leaves no gap. */
export const SideTabs = (props: { name: string; items: Record<string, string>; on: Handler }) => (
  <Tabs
    {...props}
    tab={[172, 80]}
    vertical
    size={[172, 510]}
    at={[-384, -14]}
    with={[part(Layout, { type: 'column', spacingY: 12 })]}
  />
);
