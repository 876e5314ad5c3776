import { type Clip, ClipPlayer, calls, Edges, Mask, part, ScrollView } from '#engine';
import { Button, Icon, Piece, RedDot, Row, SignButton, Text } from '#kit';
import type { ContestEntries } from './contestEntries';
import type { LandlordOffers } from './landlordOffers';
import { margin } from './margins';
import type { RoomList } from './roomList';

const hidden = { active: false };

/** Calls for attention, while the button itself stands still. */
const beat: Clip = {
  seconds: 1.2,
  loops: true,
  motions: [{ of: 'icon-trophy', scale: { 0: 1, 50: 1.08, 100: 1 } }],
};

/** How long an offer lasts. */
const TimeLeft = ({ name }: { name: string }) => (
  <Piece art="progress-bg" name="timeBg" size={[104, 28]} at={[0, 41]}>
    <Text name={name} style="number" fontSize={20} size={[96, 26]} />
  </Piece>
);

/** Which room suits the player, the contests, and the offers of the landlord game. Small screens scroll it. */
export const Notices = () => (
  <ScrollView
    name="notices"
    horizontal
    vertical={false}
    contentName="entries"
    with={[
      part(Mask),
      part(Edges, { left: margin.edge, right: margin.quickStart, bottom: 8, keepSafe: true }),
    ]}
    size={[0, 112]}
  >
    <Row name="entries" spacing={16}>
      <Piece art="panel-dark" name="recommended" size={[440, 64]}>
        <Icon icon="star" width={40} at={[-184, 0]} />
        <Text style="light" text="推荐" anchor={[0, 0.5]} at={[-154, 0]} />
        <Text
          name="quickStartGameLabel"
          style="lightStrong"
          color="#FFE49A"
          align="left"
          size={[300, 40]}
          anchor={[0, 0.5]}
          at={[-94, 0]}
        />
      </Piece>
      <Piece art="panel-dark" name="auditionInfo" size={[330, 64]} {...hidden}>
        <Text style="light" text="比赛积分" anchor={[0, 0.5]} at={[-148, 0]} />
        <Text name="auditionScore" style="number" anchor={[0, 0.5]} at={[-42, 0]} />
        <Button
          name="resetScoreNode"
          text="重置"
          size={[96, 56]}
          on={calls<ContestEntries>('onBtnResetScoreCB')}
          at={[110, 0]}
        />
      </Piece>
      <SignButton
        name="auditionBtn"
        icon="trophy"
        text="海选赛"
        on={calls<ContestEntries>('onBtnAudition')}
        with={[part(ClipPlayer, { clips: { beat }, playOnLoad: true })]}
        {...hidden}
      >
        <RedDot name="auditionBtnRed" at={[34, 40]} />
      </SignButton>
      <SignButton
        name="daJiangSai"
        icon="crown"
        text="大奖赛"
        on={calls<RoomList>('onBtnDaJiangSai')}
        {...hidden}
      />
      <SignButton
        name="xianShangSai"
        icon="rank"
        text="线上赛"
        on={calls<ContestEntries>('onBtnShuangKouSai')}
        {...hidden}
      />
      <SignButton
        name="dvddzIcon"
        icon="friends"
        text="斗地主"
        on={calls<LandlordOffers>('onGotoGameBtn')}
        {...hidden}
      />
      <SignButton
        name="infiniteCoinsBtn"
        icon="coin"
        text="无限金币"
        on={calls<LandlordOffers>('onBtnInfiniteCoins')}
        {...hidden}
      >
        <TimeLeft name="infiniteCoinsTime" />
      </SignButton>
      <SignButton
        name="LiabilityFreeGiftBtn"
        icon="gift"
        text="无损礼包"
        on={calls<LandlordOffers>('onBtnLiabilityFreeGift')}
        {...hidden}
      >
        <TimeLeft name="LiabilityFreeGiftTime" />
      </SignButton>
    </Row>
  </ScrollView>
);
