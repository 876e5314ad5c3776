import { deployment } from './deployment';

/** Addresses of the chosen server set; absent until `srsReset` of `GameConfig` has run. */
export const Srs: { value?: string; imSrs?: string; exchangeSrs?: string } = {};

/** Points `Srs` at a server set: 0 internal test, 1 grey release, 2 production. */
export function chooseServers(set: number): void {
  const { lobby, im, exchange } = deployment.servers;
  Srs.value = lobby[set];
  Srs.imSrs = im[set];
  Srs.exchangeSrs = exchange[set];
}

/** The client key of the partner SDK. A secret: it is handed to the SDK and never logged. */
export const VkrClientKey = deployment.keys.partnerClient;
