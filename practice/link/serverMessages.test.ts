import { expect, it } from 'vitest';
import { Processid } from '#net/messages/Processid';
import { ReqSR } from '#net/relay/messages/relayMessages';
import { serverMessages } from './serverMessages';

// Nothing else may load here: a client in the same process would give the class its process.
it("reads a table's question for the player's money without a client beside it", () => {
  expect(serverMessages.getProtocol(Processid.game, ReqSR.xyid)).toBe(ReqSR);
});
