import { Edges, Layout, type NodeProps, part, type Settings } from '#engine';

/** Makes a node as large as the one around it. */
export const fill = part(Edges, { left: 0, right: 0, top: 0, bottom: 0 });

type Props = NodeProps &
  Pick<Settings<Layout>, 'spacingX' | 'spacingY' | 'spacing' | 'padding' | 'alignX' | 'alignY'>;

const arranged =
  (type: 'row' | 'column') =>
  ({ spacingX, spacingY, spacing, padding, alignX, alignY, ...props }: Props) => {
    const words = { spacing, spacingX, spacingY, padding, alignX, alignY };
    const resize = props.size ? 'none' : 'container';
    return <node {...props} with={[part(Layout, { type, resize, ...words }), ...(props.with ?? [])]} />;
  };

/** Children side by side, from the left; as wide as they are unless it has a size. */
export const Row = arranged('row');
/** Children below each other, from the top; as high as they are unless it has a size. */
export const Column = arranged('column');

interface GridProps extends Props {
  columns: number;
}

/** Children in so many columns. The grid grows downwards. */
export const Grid = ({
  columns,
  spacingX,
  spacingY,
  spacing,
  padding,
  alignX,
  alignY,
  ...props
}: GridProps) => {
  const words = { spacing, spacingX, spacingY, padding, alignX, alignY };
  return (
    <node
      {...props}
      with={[part(Layout, { type: 'grid', columns, resize: 'container', ...words }), ...(props.with ?? [])]}
    />
  );
};
