import { calls, Mask, type NodeProps, part, Sprite } from '#engine';
import { art, Badge, Button, Head, Icon, Piece, ProgressBar, RoundButton, Text, withTap } from '#kit';
import type { userInfo, userInfo_commonSkin } from './userInfo';

type Pair = [number, number];

export const cardDialog = { name: 'userInfo', title: '个人信息', size: [1000, 604] as Pair };
const fromLeft = { anchor: [0, 0.5] as Pair, align: 'left' } as const;

const Character = () => (
  <Sprite src="hall:res/texture/userInfo/window" size={[340, 516]} at={[-298, -12]} with={[part(Mask)]}>
    <Sprite src="hall:res/texture/roles/moon-window" scale={0.7} at={[0, 48]} />
    <Sprite src="hall:res/texture/roles/stage" scale={0.64} at={[0, -208]} />
    <Sprite name="roleSprite" size={[336, 462]} at={[0, 8]} />
  </Sprite>
);

const Identity = () => (
  <node at={[0, 182]}>
    <Head
      {...withTap({ on: calls<userInfo>('onBtnChangeHead') }, { name: 'btnHead', at: [-35, -6] })}
      width={100}
    >
      <node name="framePlace" scale={0.97} />
      <RoundButton
        name="btnChangeHead"
        icon="refresh"
        width={52}
        on={calls<userInfo>('onBtnChangeHead')}
        at={[46, -44]}
      />
      <Badge name="aiHeadTip" text="AI头像" size={[82, 34]} at={[0, 58]} />
    </Head>
    <Text name="nameLabel" style="strong" fontSize={28} {...fromLeft} size={[280, 40]} at={[57, 30]} />
    <Text name="numidLabel" {...fromLeft} size={[280, 40]} at={[57, -30]} />
    <Button
      name="btnChangeName"
      text="改名"
      size={[116, 56]}
      on={calls<userInfo>('onBtnChangeName')}
      at={[406, 31]}
    />
    <Button name="btnCopy" text="复制" size={[116, 56]} on={calls<userInfo>('onBtnCopy')} at={[406, -31]} />
  </node>
);

const Level = ({ caption }: { caption?: string }) => (
  <node at={[0, 74]}>
    {caption ? (
      <Text style="quiet" text={caption} at={[-76, 0]} />
    ) : (
      <Icon icon="star" width={46} at={[-77, 0]} />
    )}
    <Text name="lvLabel" style="heading" fontSize={28} {...fromLeft} at={[-46, 0]} />
    <ProgressBar name="jyBarLabel" width={407} height={32} at={[260, 0]}>
      <Text name="jyLabel" style="scene" fontSize={20} outlineWidth={4} />
    </ProgressBar>
  </node>
);

const wealth = [
  { label: 'srLabel', caption: '金币', picture: art('icon-coin'), page: 'gold' },
  { label: 'ybLabel', caption: '钻石', picture: art('icon-diamond'), page: 'zuanshi' },
  { label: 'charmLabel', caption: '魅力', picture: 'hall:res/texture/parts/rose', page: 'prop' },
];

const Wealth = ({ isSkin }: { isSkin: boolean }) => (
  <node at={[182, -18]}>
    {wealth.map(({ label, caption, picture, page }, i) => {
      const plate: NodeProps = { name: `btn_${page}`, size: [180, 100], at: [(i - 1) * 192, 0] };
      return (
        <Piece
          art="cell"
          {...(isSkin
            ? withTap({ on: calls<userInfo_commonSkin>('onBtnWealth'), data: page }, plate)
            : plate)}
        >
          <Sprite src={picture} size={[52, 52]} at={[-53, 1]} />
          <Text style="quiet" text={isSkin ? `${caption}：` : caption} {...fromLeft} at={[-20, 20]} />
          <Text name={label} style="amount" fontSize={26} {...fromLeft} size={[102, 34]} at={[-20, -16]} />
          {isSkin ? (
            <RoundButton
              icon="plus"
              width={34}
              on={calls<userInfo_commonSkin>('onBtnWealth')}
              data={page}
              at={[66, 26]}
            />
          ) : null}
        </Piece>
      );
    })}
  </node>
);

const Results = ({ showsRecord }: { showsRecord: boolean }) => (
  <Piece art="cell" size={[564, 92]} at={[182, -126]}>
    <Icon icon="trophy" width={56} at={[-242, 1]} />
    <Text style="quiet" text="胜率：" {...fromLeft} at={[-206, 0]} />
    <Text name="shenlvLabel" style="amount" fontSize={30} {...fromLeft} at={[-140, 1]} />
    <node active={showsRecord}>
      <Text style="quiet" text="战绩：" {...fromLeft} at={[-14, 0]} />
      <Text name="zhanjiLabel" style="strong" {...fromLeft} size={[216, 36]} at={[52, 1]} />
    </node>
  </Piece>
);

interface Props extends NodeProps {
  isSkin?: boolean;
}

export const CardPage = ({ isSkin = false, children }: Props) => (
  <node name="infoPage">
    <Character />
    <Identity />
    <Level caption={isSkin ? '等级' : undefined} />
    <Wealth isSkin={isSkin} />
    <Results showsRecord={!isSkin} />
    <Text style="quiet" text="IP属地：" {...fromLeft} at={[-96, -230]} />
    <Text name="locationLabel" style="quiet" {...fromLeft} size={[210, 30]} at={[-8, -230]} />
    {children}
  </node>
);
