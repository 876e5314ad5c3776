import { Column, DarkPlate, Layer, Text } from '#kit';
import { LotusDialog } from '../../tasks/frames';
import { WallpaperChoice } from './ChooseScene';
import { MeetingGiftPage } from './MeetingGiftPage';
import { NewPlayerAward } from './NewPlayerAward';
import { SignPage } from './SignPage';
import { TaskPage } from './TaskPage';
import { CardPage } from './WeekCardLayer';

export default (
  <Layer name="NewPlayerAward" component={NewPlayerAward} dim={0.7}>
    <node name="main" size={[1000, 620]} at={[95, -14]} active={false}>
      <LotusDialog title="新人福利" dim={0}>
        <Column name="tabs" spacing={16} anchor={[0.5, 1]} at={[-598, 244]} />
        <DarkPlate name="clock" size={[176, 94]} at={[-600, -118]}>
          <Text style="light" fontSize={22} text="剩余时间: " at={[4, 20]} />
          <Text name="time" style="number" size={[160, 36]} at={[0, -16]} />
        </DarkPlate>
        <TaskPage />
        <SignPage />
        <CardPage />
      </LotusDialog>
    </node>
    <MeetingGiftPage />
    <WallpaperChoice />
  </Layer>
);
