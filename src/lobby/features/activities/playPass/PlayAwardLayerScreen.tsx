import { calls, moves, type Puppet, Skeleton, Sprite } from '#engine';
import { CloseButton, DarkPlate, Icon, Layer, RoundButton, Row, Text } from '#kit';
import { moving } from '#lobby/base/offer/index';
import { PlayAwardLayer } from './playAwardLayer';
import { Ticker } from './Ticker';
import { TierCard } from './TierCard';

const FOLDER = 'hall:res/texture/playPass/';

const backdrop: Puppet = {
  folder: FOLDER,
  animations: {
    animation1: {
      seconds: 0.3,
      events: { add_img: 80 },
      layers: [{ art: 'scroll', move: moves.grow(0.6, 1, 240) }],
    },
    animation2: { seconds: 2, layers: [{ art: 'scroll' }] },
  },
};

const Held = () => (
  <Row name="held" spacing={8}>
    <Icon icon="check" width={36} />
    <Text style="scene" color="#FFE49A" text="畅玩生效中" />
    <Text style="scene" text="剩余" />
    <Text name="usesLeft" style="scene" color="#FFE49A" />
    <Text style="scene" text="次" />
    <Text name="time" style="scene" color="#FFE49A" />
  </Row>
);

export default (
  <Layer name="playAwardLayer" component={PlayAwardLayer} dim={0.84}>
    <Skeleton name="backdrop" puppet={backdrop} />
    <node name="content" active={false}>
      <node at={[0, 310]} with={moving('appear')}>
        <Sprite src={`${FOLDER}title`}>
          <Text style="title" outline="#7A1712" fontSize={44} text="超值畅玩" at={[0, 8]} />
        </Sprite>
      </node>
      {[0, 1, 2].map(place => (
        <TierCard place={place} />
      ))}
      <DarkPlate name="tip" size={[300, 42]} at={[0, 224]}>
        <Text name="tipText" style="link" fontSize={22} size={[280, 32]} />
      </DarkPlate>
      <Ticker at={[0, -228]} />
      <Row spacing={40} at={[0, -326]}>
        <Held />
        <Text style="scene" fontSize={22} text="每天所有档位限购一次" />
        <Text style="scene" fontSize={22} text="购买后24小时内对局自动补足金币" />
      </Row>
      <RoundButton name="btnHelp" icon="help" on={calls<PlayAwardLayer>('onBtnInfo')} at={[-590, 312]} />
    </node>
    <CloseButton at={[590, 312]} />
  </Layer>
);
