import { Sprite } from '#engine';
import { fill, Piece, Text } from '#kit';
import { Corner } from '../Corner';
import { PLATE_WIDTH, ROWS, TableLayer } from './TableLayer';

const CAPTION = '#A9E3D3';

const STAKES = [
  { name: 'winLabel', caption: '赢', color: '#FFD966' },
  { name: 'loseLabel', caption: '输', color: '#BFE3FF' },
  { name: 'goneLabel', caption: '贡献', color: '#FFD966' },
];

const Stakes = () => (
  <node name="gameZbottomInfo">
    {STAKES.map(({ name, caption, color }, i) => (
      <node at={[-396 + 84 * i, 331]}>
        <Sprite color="#FFE49A" opacity={60} size={[1, 46]} at={[-42, 0]} />
        <Text style="light" color={CAPTION} fontSize={20} text={caption} at={[0, 15]} />
        <Text name={name} style="number" color={color} text="-" size={[74, 34]} at={[0, -14]} />
      </node>
    ))}
  </node>
);

export default (
  <node name="tableLayer" with={[fill]} component={TableLayer}>
    {/* A desktop window knows nothing of the room before the server has spoken. */}
    <Corner x="left" y="top" active={false}>
      <Piece art="panel-dark" name="plate" size={[PLATE_WIDTH.full, 72]} anchor={[0, 0.5]} at={[-651, 331]} />
      <Text
        name="roomTitle"
        style="number"
        fontSize={24}
        align="left"
        size={[188, 32]}
        at={[-541, ROWS.title]}
      />
      <Text
        name="baseScore"
        style="light"
        color={CAPTION}
        fontSize={20}
        align="left"
        size={[188, 28]}
        at={[-541, ROWS.base]}
      />
      <Text
        name="roomName"
        style="light"
        color={CAPTION}
        fontSize={20}
        align="right"
        size={[62, 28]}
        at={[-478, ROWS.base]}
      />
      <Stakes />
      {/* Under the card counter, clear of the grand prize match. */}
      <Piece art="panel-dark" name="auditionScoreNode" size={[182, 40]} at={[-274, 196]} active={false}>
        <Text name="auditionScoreTitle" style="link" fontSize={20} size={[166, 28]} />
      </Piece>
    </Corner>
  </node>
);
