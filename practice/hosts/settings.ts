import practice from '../../settings/practice.json';

type Settings = typeof practice;

/** The local servers run where the page comes from, which is another machine once `HOST` has opened them. */
function besideThePage(): Settings {
  const { hostname = '' } = globalThis.location ?? {};
  if (!hostname || hostname === 'localhost') return practice;
  return JSON.parse(JSON.stringify(practice).replaceAll('127.0.0.1', hostname));
}

/** The settings of a practice build. A page may bring its own, as a test's does with the addresses of its servers. */
const settings = (globalThis as { practiceSettings?: Settings }).practiceSettings ?? besideThePage();

export default settings;
