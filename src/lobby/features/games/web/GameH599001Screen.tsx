/*
 * Lays out the screen of the web game: the page fills the space below a bar with the title and the
 * close button, and a spinner shows until it has loaded. The names gameWebView and nodeWait match
 * the fields that GameH5 declares, so both sides have to change together.
 */
import { calls, Edges, part, Sprite, WebView } from '#engine';
import { art, Backdrop, CloseButton, Layer, Spinner, Text, TitlePlate } from '#kit';
import { GameH5 } from './gameH5';

const BAR = 92;
/**
 * The centre of the space below the bar lies half a bar under that of the screen: 92 / 2 = 46.
 */
const middle = part(Edges, { horizontalCenter: 0, verticalCenter: -BAR / 2 });

export default (
  <Layer name="gameH599001" component={GameH5}>
    <Backdrop picture="bg-lobby" />
    <node name="nodeWait" size={[320, 200]} with={[middle]}>
      <Spinner name="aniLoading" at={[0, 40]} />
      <Text name="labelWait" style="scene" text="正在加载中..." at={[0, -56]} />
    </node>
    <WebView
      name="gameWebView"
      on={calls<GameH5>('onLoadWebView')}
      with={[part(Edges, { left: 0, right: 0, top: BAR, bottom: 0, keepSafe: true })]}
    />
    <Sprite name="shade" src={art('shade-top')} with={[part(Edges, { left: 0, right: 0, top: 0 })]} />
    <node size={[340, BAR]} with={[part(Edges, { top: 0, horizontalCenter: 0 })]}>
      <TitlePlate text="Varnak" fontSize={32} />
    </node>
    <node size={[120, BAR]} with={[part(Edges, { right: 0, top: 0, keepSafe: true })]}>
      <CloseButton name="btnClose" />
    </node>
  </Layer>
);
