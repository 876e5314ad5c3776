import { afterEach, expect, it, vi } from 'vitest';
import { type Prefab, part } from '#engine';
import { canvas, pass, useHeadlessEngine } from '../testing';
import { BlockInput } from './blockInput';
import { WebView } from './webView';

useHeadlessEngine();
afterEach(() => vi.unstubAllGlobals());

const open = (screen: Prefab) => {
  const node = screen.build();
  canvas().addChild(node);
  return node;
};

it('leaves the screen to a dialog that opens in front of its page, until that closes', async () => {
  const frame = { style: { visibility: '' }, setAttribute() {}, addEventListener() {}, remove() {} };
  vi.stubGlobal('location', { href: 'https://hall.test/', origin: 'https://hall.test' });
  vi.stubGlobal('document', { createElement: () => frame, body: { append() {} } });
  vi.stubGlobal('addEventListener', () => {});
  vi.stubGlobal('removeEventListener', () => {});
  open(
    <node size={[1334, 750]} with={[part(BlockInput)]}>
      <node size={[900, 500]} with={[part(WebView, { url: 'terms.html' })]} />
    </node>,
  );
  await pass(50);
  expect(frame.style.visibility).toBe('visible');

  const dialog = open(<node size={[1334, 750]} with={[part(BlockInput)]} />);
  await pass(50);
  expect(frame.style.visibility).toBe('hidden');

  dialog.destroy();
  await pass(50);
  expect(frame.style.visibility).toBe('visible');
});
