import { calls, Edges, part, Sprite } from '#engine';
import { DarkPlate, fill, Piece, Text, withTap } from '#kit';
import { Notice } from '../centre/Notice';
import { centreArt } from '../tableArt';
import { BoxRoomInfo } from './BoxRoomInfo';

const WIDTH = 196;
const RULES_WIDTH = 600;

export default (
  <node name="boxRoomInfo" with={[fill]} component={BoxRoomInfo}>
    <node name="roomPlate" size={[WIDTH, 72]} with={[part(Edges, { right: 250, top: 8, keepSafe: true })]}>
      <Piece
        art="panel-dark"
        size={[WIDTH, 72]}
        {...withTap({ on: calls<BoxRoomInfo>('onBtnBoxRoomRule') }, { name: 'btnRule' })}
      >
        <Text
          name="labelRoomid"
          style="number"
          fontSize={20}
          size={[WIDTH - 24, 28]}
          align="left"
          at={[0, 15]}
        />
        <Text
          name="labelRound"
          style="light"
          fontSize={20}
          size={[WIDTH - 60, 28]}
          align="left"
          at={[-18, -15]}
        />
        <Sprite name="fold" src={centreArt('icon-fold')} size={[28, 28]} at={[WIDTH / 2 - 26, -15]} />
      </Piece>
      <DarkPlate
        name="nodeRule"
        size={[RULES_WIDTH, 100]}
        anchor={[0.5, 1]}
        at={[(WIDTH - RULES_WIDTH) / 2, -42]}
        active={false}
      >
        <Text
          name="labelRule"
          style="light"
          fontSize={20}
          overflow="wrap"
          size={[RULES_WIDTH - 32, 0]}
          anchor={[0.5, 1]}
          at={[0, -14]}
        />
      </DarkPlate>
    </node>
    <Notice name="nodeVote" width={420} at={[0, 60]} active={false}>
      <Text name="labelVote" style="lightStrong" text="等待投票中" />
    </Notice>
  </node>
);
