import { sample } from '#gallery/sample';
import { FirstScene } from './firstScene';

export default sample('main/loading', {
  show({ view }) {
    const scene = view(FirstScene);
    // It would go on to load the login.
    scene.enabled = false;
    scene.setProgress(62);
  },
});
