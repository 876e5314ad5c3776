import type { Host } from '#engine/host/host';

interface ClientPage {
  div_build_params?: { selectPlatform?: string; selectBuildType?: string; shellGame?: string };
  div_build_startSceneUuid?: string;
  injectedHost?: Partial<Host>;
}

/** Tells the client, which loads later, what it was built for and what it runs on. */
export function announceBuild(selectPlatform: string, host: Partial<Host>, selectBuildType?: string): void {
  const page = globalThis as ClientPage;
  page.div_build_params = { selectPlatform, ...(selectBuildType && { selectBuildType }) };
  page.injectedHost = host;
}

/** `edition` is its code, such as "trov" for the collection edition. */
export function announceEdition(edition: string): void {
  (globalThis as ClientPage).div_build_startSceneUuid =
    `db://assets/skin/${edition}/loading/scene/loading.scene`;
}

/** Inside the desktop shell the collection edition is one table game and nothing else. */
export function announceShellGame(shellGame: string): void {
  const page = globalThis as ClientPage;
  page.div_build_params = { ...page.div_build_params, shellGame };
  announceEdition('trov');
}

export function announceBuildType(selectBuildType: string): void {
  const page = globalThis as ClientPage;
  page.div_build_params = { ...page.div_build_params, selectBuildType };
}
