/** What the build's start script writes into the page before anything else runs. All of it may be missing. */
interface BuildGlobals {
  div_build_params?: {
    /** Name of a member of `Platform`. */
    selectPlatform?: string;
    /** Name of a member of `ProjectConfig.MODE`. */
    selectBuildType?: string;
    /** The game that a build for the desktop shell opens. */
    shellGame?: string;
    /** Only in builds for the mini-game host. */
    wechatData?: { suffix: string; spSubpackages: string[] };
  };
  /** Address of the scene with which the app starts. */
  div_build_startSceneUuid?: string;
  /** Versions of the asset bundles, by bundle name. */
  div_md5Obj?: Record<string, { version: string }>;
}

export const buildGlobals = globalThis as BuildGlobals;

/** The member of a table that a text names, if it has one. */
export function memberOf<T>(table: Record<string, T>, name?: string): T | undefined {
  return name !== undefined && Object.hasOwn(table, name) ? table[name] : undefined;
}
