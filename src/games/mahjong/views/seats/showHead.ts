import { MAKEUSERID } from '#framework/util/values';
import type { HeadView } from '#games/common/views/head/index';
import type { PlayerData2 } from '../../model/table/PlayerData2';
import { TableData2 } from '../../model/table/TableData2';

type Portrayed = Pick<PlayerData2, 'areaid' | 'numid'> & { wxHeadUrl?: string; nFaceID?: number };

export const showHead = (head: HeadView, { areaid, numid, wxHeadUrl, nFaceID }: Portrayed): void =>
  head.show(TableData2.getPlayerHeadInfo(MAKEUSERID(areaid, numid), nFaceID), wxHeadUrl);
