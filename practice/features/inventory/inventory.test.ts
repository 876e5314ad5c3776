import { expect, it } from 'vitest';
import { PropConfig } from '#lobby/base/props/propConfig';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { countOf, give, propsOf } from '../../gateway/props';
import { Guest, TestServers } from '../../tables/common/servers.fixture';

it('lets nobody use up the mark of his first charge, and so have the pack again', () => {
  const guest = new Guest(new TestServers());
  const mark = PropConfig.lobbyConfigProp;
  give(propsOf(guest.player), mark, 1);
  guest.send(new ToolProtocol.ReqNewUseProps({ propid: mark, count: 1 }));
  expect(guest.last(ToolProtocol.RespNewUserProps)?.flag).toBe(1);
  expect(countOf(propsOf(guest.player), mark)).toBe(1);
});
