import { EditBox, List, Mask, type NodeProps, PageView, part, type Settings } from '#engine';
import { Icon, Piece } from './Piece';
import { Text } from './Text';

interface RowProps extends NodeProps {
  icon?: string;
  text?: string;
}

/** One line of a form or a list: an icon, a caption, and what the children add to its right. */
export const FormRow = ({ icon, text, ...props }: RowProps) => {
  const [width, height] = props.size ?? [780, 72];
  const left = -width / 2;
  return (
    <Piece art="cell" {...props} size={[width, height]}>
      {icon ? <Icon icon={icon} width={50} at={[left + 44, 1]} /> : null}
      {text ? (
        <Text name="Label" style="strong" text={text} anchor={[0, 0.5]} at={[left + (icon ? 84 : 24), 1]} />
      ) : null}
      {props.children}
    </Piece>
  );
};

type InputProps = NodeProps & Settings<EditBox>;

/** A field to type in. */
export const Input = ({ size = [420, 68], ...props }: InputProps) => {
  const { name, at, anchor, active, binds, component, ...settings } = props;
  const own = { name, at, anchor, active, binds, component };
  return <Piece art="input" {...own} size={size} with={[part(EditBox, settings as Settings<EditBox>)]} />;
};

type ListProps = NodeProps & Settings<List>;

/** A list of any length; its one child is the template that `render` fills for each row. */
export const ScrollList = ({ children, size = [780, 400], ...props }: ListProps) => (
  <List {...props} size={size} with={[part(Mask), ...(props.with ?? [])]}>
    <node name="content" size={size}>
      {children}
    </node>
  </List>
);

type PagesProps = NodeProps & Settings<PageView>;

/** Pages that are turned by a swipe. */
export const Pages = ({ children, size = [780, 400], ...props }: PagesProps) => (
  <PageView {...props} size={size} with={[part(Mask), ...(props.with ?? [])]}>
    <node name="content" size={size}>
      {children}
    </node>
  </PageView>
);
