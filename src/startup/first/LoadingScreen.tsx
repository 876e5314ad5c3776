import { Edges, Progress, part } from '#engine';
import { Piece, Text } from '#kit';
import { Loading } from './editionScenes';
import { LoadingScene } from './LoadingScene';

export default (
  <LoadingScene scene={Loading}>
    <node name="ProgressNode" size={[1334, 90]} with={[part(Edges, { left: 0, right: 0, bottom: 78 })]}>
      <Piece art="progress-bg" size={[1334, 36]} at={[0, -20]} with={[part(Edges, { left: 0, right: 0 })]} />
      <Piece
        art="progress-fill"
        name="progressBar"
        size={[0, 26]}
        anchor={[0, 0.5]}
        at={[0, -20]}
        with={[part(Progress, { total: 1334 }), part(Edges, { left: 0 })]}
      />
      <Text name="TextProgressBar" style="scene" fontSize={26} text="正在加载...0%" at={[0, 28]} />
    </node>
  </LoadingScene>
);
