import { bundles } from 'virtual:bundles';
import { useMahjongClient } from '../client.fixture';

const { entries } = await bundles['42092']();

/** Gives each test a client whose table has all its real views. */
export const useRealViews = () => useMahjongClient(entries);
