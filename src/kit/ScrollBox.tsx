import { type Handler, Layout, Mask, type NodeProps, part, ScrollView } from '#engine';

interface Props extends NodeProps {
  spacing?: number;
  /** Hears the scroll events. */
  on?: Handler;
}

/** Whatever is too high for its place, such as a long text: the children stand below each other and are scrolled. */
export const ScrollBox = ({ children, size = [780, 400], spacing = 10, ...props }: Props) => (
  <ScrollView {...props} size={size} with={[part(Mask), ...(props.with ?? [])]}>
    <node
      name="content"
      size={[size[0], 0]}
      with={[part(Layout, { type: 'column', resize: 'container', spacingY: spacing })]}
    >
      {children}
    </node>
  </ScrollView>
);
