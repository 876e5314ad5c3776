import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { GameConfig } from '#framework/config/gameConfig';
import type { Message } from '../messages/Message';
import { ToolProtocol } from '../services/ToolProtocol';
import { ToolController } from './treeDownload';
import { readTree, TREE_FILE, type TreeNode, treeParts } from './treeFile';

const tree: TreeNode = {
  ext: { popMax: '2', title: '湖·一 😀' },
  children: { 42092: { ext: { name: '麻将' }, children: [{ ext: { name: '初级房', roomId: '[1,2]' } }] } },
};

/** The tool service, as far as it goes with the tree; it answers only when told to. */
function toolService() {
  const listeners = new Map<number, (message: unknown) => void>();
  const requests: Message[] = [];
  return {
    requests,
    send: (message: Message) => void requests.push(message),
    on(_: number, xyid: number, context: unknown, listener: (message: unknown) => void) {
      listeners.set(xyid, listener.bind(context));
    },
    clearByKValue: () => listeners.clear(),
    /** Sends a message over the wire. */
    answer(...replies: Message[]) {
      for (const reply of replies) {
        const received = new (reply.constructor as new () => Message)();
        received.unpack(reply.pack());
        listeners.get(reply.xyid)?.(received);
      }
    },
  };
}

const files = (...names: [file_name: string, md5: string][]) =>
  new ToolProtocol.RespFileVer({
    id: 9,
    file_records: names.map(([file_name, md5], file_index) => ({ file_name, md5, file_index })),
  });

let service: ReturnType<typeof toolService>;
let controller: ToolController;

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'] });
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  GameConfig.value = 2;
  service = toolService();
  controller = new ToolController(service);
  controller.init();
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it('fetches the tree in parts', () => {
  const got = vi.fn();
  controller.getTreeList(got);
  service.answer(files(['other.zip', 'a'], [TREE_FILE, 'filemd5'], [TREE_FILE, 'b']));
  expect(service.requests).toMatchObject([
    { xyid: 12025, areaid: 10, area_type_id: 301 },
    { xyid: 12027, areaid: 10, area_type_id: 301, id: 9, file_index: 2 },
  ]);
  const parts = treeParts(tree, 50);
  expect(parts.length).toBeGreaterThan(2);
  service.answer(...parts);
  expect(got).toHaveBeenCalledExactlyOnceWith(tree);
  expect(controller.getTreeData()).toEqual(tree);
});

it('cuts a large tree into parts that fit their packets', () => {
  const ext = Object.fromEntries(Array.from({ length: 20_000 }, (_, i) => [i, String(Math.sin(i))]));
  const parts = treeParts({ ext });
  expect(parts.length).toBeGreaterThan(1);
  expect(Math.max(...parts.map(part => part.pack().length))).toBeLessThan(0xffff);
  expect(readTree(Buffer.concat(parts.map(({ pak }) => pak)))).toEqual({ ext });
});

it('gives up a download after 3 s, and what it left does no harm', () => {
  const [early, late] = [vi.fn(), vi.fn()];
  const parts = treeParts(tree, 50);
  controller.getTreeList(early);
  service.answer(parts[0]);
  vi.advanceTimersByTime(2999);
  controller.getTreeList(late);
  expect(service.requests).toHaveLength(1);
  vi.advanceTimersByTime(1);
  controller.getTreeList(late);
  expect(service.requests).toHaveLength(2);
  service.answer(parts[1], ...parts);
  expect(early).not.toHaveBeenCalled();
  expect(late).toHaveBeenCalledExactlyOnceWith(tree);
});

it.each([
  [2000, 0],
  [4000, 1],
])(
  'arrives on a slow line with a part every %i ms, though it is wanted again meanwhile',
  (pause, repeats) => {
    const got = vi.fn();
    const parts = treeParts(tree, 100);
    controller.getTreeList(got);
    for (const part of parts) {
      vi.advanceTimersByTime(pause);
      controller.getTreeList(got);
      service.answer(part);
    }
    expect(got).toHaveBeenCalledExactlyOnceWith(tree);
    expect(service.requests).toHaveLength(1 + repeats * parts.length);
  },
);

it('keeps the old tree when the new one is damaged', () => {
  const got = vi.fn();
  controller.getTreeList(got);
  service.answer(...treeParts(tree));
  controller.getTreeList(got);
  const parts = treeParts({ ext: { name: '麻将' } }, 20);
  service.answer(parts[0], ...parts.slice(2));
  expect(got).toHaveBeenCalledOnce();
  expect(controller.getTreeData()).toEqual(tree);
});

it('leaves the lobby to its own room table on the test servers', () => {
  GameConfig.value = 0;
  const got = vi.fn();
  controller.getTreeList(got);
  expect(got).toHaveBeenCalledExactlyOnceWith();
  expect(service.requests).toHaveLength(0);
});
