import { expect, it } from 'vitest';
import { DressType } from '#lobby/base/props/catalogue/prop';
import { PropConfig } from '#lobby/base/props/propConfig';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { vipOf } from '../../gateway/charges';
import { DAY } from '../../gateway/clock';
import { countOf, currentProps, give, propsOf } from '../../gateway/props';
import { Guest, TestServers } from '../../tables/common/servers.fixture';

it('lets nobody use up the mark of his first charge, and so have the pack again', () => {
  const guest = new Guest(new TestServers());
  const mark = PropConfig.lobbyConfigProp;
  give(propsOf(guest.player), mark, 1);
  guest.send(new ToolProtocol.ReqNewUseProps({ propid: mark, count: 1 }));
  expect(guest.last(ToolProtocol.RespNewUserProps)?.flag).toBe(1);
  expect(countOf(propsOf(guest.player), mark)).toBe(1);
});

it.each([
  [0, 1],
  [10, 0],
])(
  "lets a player with a growth of %i wear the members' frame also after a month: flag %i",
  (growth, flag) => {
    const guest = new Guest(new TestServers());
    vipOf(guest.player).growth = growth;
    guest.servers.clock.advance(31 * DAY);
    guest.send(new ToolProtocol.ReqNewUseProps({ propid: 120182, count: 1 }));
    expect(guest.last(ToolProtocol.RespNewUserProps)?.flag).toBe(flag);
  },
);

it.each([
  [500, undefined],
  [1000, 120206],
])('with a growth of %i a cloth that was his for some days is worn after them: %s', (growth, worn) => {
  const guest = new Guest(new TestServers());
  vipOf(guest.player).growth = growth;
  guest.send(new ToolProtocol.ReqNewUseProps({ propid: 120206, count: 1 }));
  guest.servers.clock.advance(4 * DAY);
  expect(currentProps(guest.player).worn[DressType.tableBackground]).toBe(worn);
});
