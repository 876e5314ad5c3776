/** What a browser may tell of the device; none of it is certain to be there. */
interface DevicePage {
  getBattery?(): Promise<{ level: number }>;
  connection?: { type?: string };
}

/** The engine's kinds of network. */
const networkKinds: Record<string, number> = { ethernet: 1, wifi: 1, cellular: 2 };

const page = (globalThis.navigator ?? {}) as DevicePage;

/** Keeps its level up to date by itself. */
let battery: { level: number } | undefined;
page.getBattery?.().then(
  found => {
    battery = found;
  },
  () => {},
);

export const device = {
  /** 0 to 1; nothing while it is not known. */
  getBatteryLevel: (): number | undefined => battery?.level,

  /** 1 local network, 2 mobile data, 0 none or unknown. */
  getNetworkType: (): number => networkKinds[page.connection?.type ?? ''] ?? 0,

  /** Opens an address in the system's browser. */
  openURL(url: string): void {
    globalThis.open?.(url, '_blank', 'noopener');
  },
};
