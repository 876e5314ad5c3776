/*
 * Runs one case for the lobby's award request and one for a plain web exchange. A component asks
 * in onEnable and notes in a shared list when its start runs and when the answer arrives. The list
 * must show the start first, even for a quick answer.
 */
import { setImmediate } from 'node:timers/promises';
import { expect, it } from 'vitest';
import { Component, component, Node } from '#engine';
import { canvas } from '#engine/testing';
import { deployment } from '#framework/config/deployment';
import { GameConfig } from '#framework/config/index';
import { exchange } from '#framework/http/exchange';
import { lobbyAwardController } from './base/requests/lobbyAwardController';
import { useLobby } from './lobby.fixture';

useLobby();

const RECORD = 7757;
const ways: Record<string, (answered: () => void) => void> = {
  link: answered => lobbyAwardController.reqAwardInfo('', RECORD, GameConfig.lobbyid, answered),
  web: answered =>
    void exchange({ method: 'GET', url: deployment.operations, headers: {}, body: null }).then(answered),
};

it.each(Object.keys(ways))('starts a view before its answer comes over the %s within a frame', async way => {
  const order: string[] = [];
  // Carrying the way in the name gives the two classes, one per case, different names.
  @component(`asksOver_${way}`)
  class Asking extends Component {
    override onEnable(): void {
      ways[way](() => order.push('answer'));
    }
    override start(): void {
      order.push('start');
    }
  }
  const node = new Node('asking');
  node.addComponent(Asking);
  canvas().addChild(node);
  // Yielding to the event loop lets frames and replies proceed; an answer that never comes ends in
  // the test's timeout.
  while (!order.includes('answer')) await setImmediate();
  expect(order).toEqual(['start', 'answer']);
});
