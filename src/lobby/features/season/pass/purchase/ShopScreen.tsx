import { type Children, calls, type Handler, type NodeProps, RichText, Sprite } from '#engine';
import { exactAmount } from '#framework/format/amounts';
import {
  Backdrop,
  Badge,
  CloseButton,
  fill,
  Icon,
  Layer,
  Piece,
  Struck,
  Text,
  TitlePlate,
  withTap,
} from '#kit';
import { moving } from '#lobby/base/offer/index';
import { NIGHT, passArt } from '../art';
import { type Pass, passes } from '../records';
import { stressed } from '../texts';
import { rivEvivEdavShop } from './rivEvivEdavShop';

const Line = ({
  y,
  name,
  text,
  children,
}: {
  y: number;
  name?: string;
  text?: string;
  children: Children;
}) => (
  <node at={[-140, y]}>
    {children}
    <RichText
      name={name}
      text={text}
      fontSize={22}
      bold
      color="#6B4A2E"
      align="left"
      overflow="shrink"
      size={[284, 34]}
      at={[168, 0]}
    />
  </node>
);

interface CardProps extends NodeProps {
  pass: Pass;
  lane: 'base' | 'premium';
  title: string;
  formerYuan: number;
  on: Handler;
}

const LOOKS = {
  base: { card: 'pass-card-silver', ink: NIGHT, kind: 'jade' },
  premium: { card: 'pass-card-gold', ink: '#6A1410', kind: 'gold' },
} as const;

function Card({ pass, lane, title, formerYuan, on, children, ...props }: CardProps) {
  const { card, ink, kind } = LOOKS[lane];
  const button = withTap({ on }, { name: `Button_${lane}`, size: [230, 76], at: [0, -216] });
  return (
    <Sprite src={passArt(card)} {...props}>
      <Text style="title" fontSize={32} outline={ink} text={title} at={[0, 21]} />
      <Line y={-40} text={`立得金币x${stressed(exactAmount(pass.gold))}`}>
        <Icon icon="coin" width={38} />
      </Line>
      <Line y={-81} name={`Label_${lane}`}>
        <Icon icon="calendar" width={38} />
      </Line>
      {children}
      <Piece art={`btn-${kind}`} {...button}>
        <Text name="Label_jg" style={kind} fontSize={32} text={`${pass.yuan}元`} at={[0, 4]} />
        <Struck name="Label_yj" fontSize={20} color="#6B4A2E" text={`原价${formerYuan}元`} at={[0, 54]} />
      </Piece>
    </Sprite>
  );
}

export default (
  <Layer name="rivEvivEdavShop" component={rivEvivEdavShop}>
    <Backdrop picture={passArt('bg-snow-bridge')} />
    <Sprite color="#061E1C" opacity={150} with={[fill]} />
    <TitlePlate text="解锁diz" at={[0, 325]} />
    <Card
      pass={passes.normal}
      lane="base"
      title="典藏通行证"
      formerYuan={327}
      on={calls<rivEvivEdavShop>('onBtnBuyShowRivEvivEdav')}
      at={[-230, 0]}
      with={moving('appear')}
    >
      <Line y={-122} text="解锁典藏奖励">
        <Sprite src={passArt('crest-gold')} scale={0.3} />
      </Line>
      <Badge text="超481%收益" size={[156, 38]} at={[-124, 232]} />
    </Card>
    <Card
      pass={passes.premium}
      lane="premium"
      title="豪华通行证"
      formerYuan={586}
      on={calls<rivEvivEdavShop>('onBtnBuyShowRivEvivEdavVIP')}
      at={[230, 0]}
      with={moving('appear', 0.08)}
    >
      <Line y={-122} text={`${stressed(passes.premium.levels)}级diz等级(价值80元)`}>
        <Sprite src={passArt('level-shield')} scale={0.34} />
      </Line>
    </Card>
    <Sprite src={passArt('lane-plain')} size={[1200, 60]} at={[0, -322]}>
      <Text style="strong" fontSize={24} color="#24508F" text="满级共得" at={[-526, 0]} />
      <RichText
        name="Label_award"
        fontSize={24}
        color="#3A2414"
        overflow="shrink"
        size={[1040, 40]}
        at={[56, 0]}
      />
    </Sprite>
    <CloseButton at={[605, 319]} />
  </Layer>
);
