import type { Host } from '#engine/host/host';

interface ClientPage {
  div_build_params?: { selectPlatform?: string; selectBuildType?: string };
  injectedHost?: Partial<Host>;
}

/** Tells the client, which loads later, what it was built for and what it runs on. */
export function announceBuild(selectPlatform: string, host: Partial<Host>, selectBuildType?: string): void {
  const page = globalThis as ClientPage;
  page.div_build_params = { selectPlatform, ...(selectBuildType && { selectBuildType }) };
  page.injectedHost = host;
}

export function announceBuildType(selectBuildType: string): void {
  const page = globalThis as ClientPage;
  page.div_build_params = { ...page.div_build_params, selectBuildType };
}
