import { calls, type Handler, type NodeProps, Sprite } from '#engine';
import { DarkPlate, Text, withTap } from '#kit';
import { CardValue, strCardValue } from '../../model/rules/cardCode';
import { Corner } from '../Corner';
import { centreArt } from '../tableArt';
import { COUNTED_FACES, RECORD, RememberLayer } from './RememberLayer';

const SEAT_NAMES = ['自己', '下家', '对家', '上家'];
const LINE_HEIGHT = 32;

const Column = ({ face, column }: { face: number; column: number }) => (
  <node at={[-629 + 28 * column, 0]}>
    <Text
      style="lightStrong"
      color={face === CardValue.CV_BJ ? '#FFD966' : '#FFFBF0'}
      fontSize={20}
      text={strCardValue[face].replace('王', '')}
      at={[0, 273]}
    />
    <Text name={`txtNum_${column}`} style="strong" fontSize={22} at={[0, 241]} />
  </node>
);

const Fold = ({ on, angle, ...props }: NodeProps & { on: Handler }) => (
  <node size={[64, 64]} at={[-201, 257]} {...withTap({ on }, props)}>
    <Sprite src={centreArt('icon-fold')} size={[30, 30]} angle={angle} />
  </node>
);

const Record = () => (
  <node name="memberLayout" at={[-651, 221]} active={false}>
    <DarkPlate name="outCardNumBg" size={[RECORD.width, 4 * LINE_HEIGHT + 16]} anchor={[0, 1]} />
    {SEAT_NAMES.map((name, seat) => (
      <node at={[0, -24 - LINE_HEIGHT * seat]}>
        <Text style="light" color="#A9E3D3" fontSize={20} text={name} at={[36, 0]} />
        <Text
          name={`outCardNum_${seat}`}
          style="lightStrong"
          fontSize={22}
          anchor={[0, 0.5]}
          at={[RECORD.indent, 0]}
        />
      </node>
    ))}
  </node>
);

export const Counter = () => (
  <Corner x="left" y="top" name="rememberLayer" component={RememberLayer}>
    <Record />
    <Sprite src={centreArt('counter-plate')} at={[-417, 257]} />
    {COUNTED_FACES.map((face, column) => (
      <Column face={face} column={column} />
    ))}
    <Fold name="memberBtn" on={calls<RememberLayer>('onBtnRecordShow')} />
    <Fold name="memberUpBtn" on={calls<RememberLayer>('onBtnRecordClose')} angle={180} active={false} />
  </Corner>
);
