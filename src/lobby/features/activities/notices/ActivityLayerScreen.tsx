import { calls, Sprite } from '#engine';
import { CloseButton, Dialog, Piece, ScrollBox, Spinner, Text, withTap } from '#kit';
import { ActivityLayer } from './activityLayer';

const POSTER: [number, number] = [700, 518];

export default (
  <Dialog name="activityLayer" component={ActivityLayer} title="活动中心" size={[1000, 620]} close={null}>
    <ScrollBox size={[238, 530]} spacing={4} at={[-363, -9]} />
    <Piece art="cell" name="wall" size={POSTER} at={[120, -15]}>
      <node name="nothing">
        <Sprite src="hall:res/texture/entries/lantern" size={[160, 160]} at={[0, 40]} />
        <Text style="heading" text="暂无活动" at={[0, -84]} />
      </node>
      <node name="loading" active={false}>
        <Spinner />
      </node>
      <Sprite name="pic" {...withTap({ on: calls<ActivityLayer>('onBtnPic') }, { size: POSTER })} />
    </Piece>
    <CloseButton at={[486, 296]} />
    <CloseButton name="btnCloseWx" at={[-486, 296]} active={false} />
  </Dialog>
);
