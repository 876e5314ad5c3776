/*
 * What the page says about this build, before anything else runs. Hosts that bring a page of their own may have said
 * some of it already.
 */

interface StartPage {
  div_build_params?: object;
  div_build_startSceneUuid?: string;
  div_md5Obj?: object;
  callToolBalClose?: () => void;
  callToolBalHelp?: () => void;
  callToolBalSetting?: () => void;
}

const page = globalThis as StartPage;

page.div_build_params = {
  selectPlatform: 'WEB',
  selectBuildType: import.meta.env.DEV ? 'DEBUG' : 'RELEASE',
  buildType: 'MAIN_BUNDLE',
  fileSameName: 'false',
  // The build writes the page, which keeps the time.
  buildZip: String(Date.parse(document.lastModified)),
  __version__: '1.0.0',
  ...page.div_build_params,
};
page.div_build_startSceneUuid ??= 'db://assets/skin/dvsk/loading/scene/loading.scene';
page.div_md5Obj ??= {};

/** The desktop shell's title bar can be used before the client is there to answer it. */
for (const name of ['callToolBalClose', 'callToolBalHelp', 'callToolBalSetting'] as const)
  page[name] ??= () => console.log(`${name} was called before the client had loaded`);
