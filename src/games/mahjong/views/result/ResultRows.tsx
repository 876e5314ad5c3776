import { type NodeProps, Sprite } from '#engine';
import { TableHead } from '#games/common/views/head/index';
import { PropTip } from '#games/common/views/result/index';
import { Icon, Row, Score, Text } from '#kit';
import type { At } from '../tiles/layout';
import { ResultRow } from './ResultRow';
import { resultArt } from './resultArt';

const Head = ({ width, at }: { width: number; at: At }) => (
  <TableHead name="head" width={width} at={at}>
    <Sprite
      name="banker"
      src="42092:res/texture/seats/seat-dealer"
      size={[20 + width / 5, 20 + width / 5]}
      at={[width * 0.42, width * 0.36]}
    />
  </TableHead>
);

const Amount = (props: NodeProps) => (
  <Row spacingX={8} {...props}>
    <Icon name="scoreKind" icon="coin" width={46} />
    <Score name="score" maxWidth={240} />
  </Row>
);

const Tags = ({ at }: { at: At }) => (
  <node at={at}>
    {Object.entries({ liable: '承包', counter: '反承包' }).map(([name, text]) => (
      <Sprite name={name} src={resultArt(`tag-${name}`)}>
        <Text style="lightStrong" fontSize={20} text={text} at={[0, 1]} />
      </Sprite>
    ))}
  </node>
);

export const WinnerCard = ({ children, ...props }: NodeProps) => (
  <node {...props} component={ResultRow}>
    <Sprite src={resultArt('result-winner')} />
    <Head width={116} at={[-128, 36]} />
    <node name="ownMark" />
    <Text
      name="nickname"
      style="strong"
      fontSize={30}
      color="#733710"
      size={[180, 44]}
      align="left"
      anchor={[0, 0.5]}
      at={[-34, 88]}
    />
    <Text name="position" style="quiet" anchor={[1, 0.5]} at={[196, 88]} />
    <Amount scale={0.84} anchor={[0, 0.5]} at={[-38, 24]} />
    <Tags at={[148, -34]} />
    {children}
    <PropTip at={[112, -95]} />
  </node>
);

export const LoserRow = (props: NodeProps) => (
  <node {...props} component={ResultRow}>
    <Sprite src={resultArt('result-row')} size={[536, 82]} />
    <Sprite name="ownMark" src={resultArt('result-row-own')} size={[536, 82]} />
    <Head width={56} at={[-222, 0]} />
    <Text
      name="nickname"
      style="strong"
      fontSize={24}
      size={[150, 32]}
      align="left"
      anchor={[0, 0.5]}
      at={[-172, 17]}
    />
    <Text name="position" style="quiet" fontSize={20} anchor={[0, 0.5]} at={[-172, -18]} />
    <Tags at={[-74, -18]} />
    <Amount scale={0.72} anchor={[1, 0.5]} at={[250, 0]} />
    <PropTip at={[10, 0]} />
  </node>
);
