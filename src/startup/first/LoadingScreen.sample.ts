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

export const failed = sample('main/loading', {
  show({ view }) {
    const scene = view(FirstScene);
    scene.enabled = false;
    scene.failure.active = true;
  },
});
