import settings from '#settings';
import { features } from './features';
import { startGateway } from './gateway/startGateway';
import type { World } from './gateway/World';
import { startOrderServer } from './orders/orderServer';
import { startPartnerPlatform } from './partner/partnerPlatform';
import { startUpdateServer } from './update/server';

const addresses = {
  lobby: settings.servers.lobby[0],
  im: settings.servers.im[0],
  exchange: settings.servers.exchange[0],
  web: settings.onlineCounts,
  orders: settings.orders,
  partner: settings.weChat.partnerLogin,
  updates: settings.updates,
};

type Name = keyof typeof addresses;

/** Starts every local server where the client looks for it, or each at a free port. */
export async function startServers(world: World, atFreePorts = false) {
  const port = (name: Name) => (atFreePorts ? 0 : Number(new URL(addresses[name]).port));
  const ports = { lobby: port('lobby'), im: port('im'), exchange: port('exchange'), web: port('web') };
  const gateway = await startGateway(world, features, ports);
  const orders = await startOrderServer(world, port('orders'));
  const partner = await startPartnerPlatform(port('partner'), orders.paid);
  const updates = await startUpdateServer(port('updates'));
  const urls: Record<Name, string> = {
    ...gateway.urls,
    orders: orders.url,
    partner: partner.url,
    updates: updates.url,
  };
  return {
    gateway,
    orders,
    partner,
    updates,
    urls,
    close: async () =>
      void (await Promise.all([gateway, orders, partner, updates].map(each => each.close()))),
  };
}

/** The settings of a client that uses the servers at these places. */
export function settingsFor(urls: Record<Name, string>): typeof settings {
  const names = Object.keys(addresses) as Name[];
  return JSON.parse(
    names.reduce((text, name) => text.replaceAll(addresses[name], urls[name]), JSON.stringify(settings)),
  );
}
