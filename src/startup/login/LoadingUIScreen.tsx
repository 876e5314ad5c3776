/*
 * The shared login screen for LoadingUI, with the age and repair buttons added in the upper right
 * corner. The age button is named bg16Node here instead of its default age16.
 */
import { Edges, part } from '#engine';
import { Row } from '#kit';
import { AgeButton, RepairButton } from './LoginPanelScreen';
import { LoginScreen } from './LoginScreen';
import { LoadingUI } from './loadingUI';

export default (
  <LoginScreen
    view={LoadingUI}
    hint="请勾选同意下方<color=#FFC94D>《隐私权政策》</color>和<color=#FFC94D>《用户协议》</color>，即可进入游戏"
  >
    <Row spacing={12} with={[part(Edges, { right: 24, top: 72, keepSafe: true })]}>
      <AgeButton name="bg16Node" />
      <RepairButton name="repair" />
    </Row>
  </LoginScreen>
);
