import type { Prefab } from '#engine';
import { canvas } from '#engine/testing';
import { outsideName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { refreshPurse } from '#lobby/base/purchase/index';
import { play, ui } from '#lobby/lobby.fixture';
import messageSimpleBox2 from '../../base/boxes/MessageSimpleBox2Screen';
import Bag from './bag/BagSkinScreen';
import messageBoxBag from './bag/MessageBoxBagScreen';
import { HallTouchRotation_DVSK } from './mascot/hallTouchRotation_DVSK';
import roleUnlockPopLayer from './roles/sale/RoleUnlockScreen';
import StoreRolePanel from './roles/sale/StoreRolePanelScreen';
import roleLayer from './roles/screen/RoleLayerScreen';
import roleSkillExplainPopLayer from './roles/screen/RoleSkillExplainScreen';

export const screens = {
  Bag,
  messageBoxBag,
  messageSimpleBox2,
  roleLayer,
  roleSkillExplainPopLayer,
  roleUnlockPopLayer,
  StoreRolePanel,
};

/** Puts a mascot into the empty lobby, and lets it learn what the lobby's start would tell it. */
export async function addMascot(layout: Prefab = <node component={HallTouchRotation_DVSK} />) {
  const node = layout.build();
  canvas().addChild(node);
  await play(100);
  refreshPurse();
  await play(300);
  return node;
}

export async function open(screen: string): Promise<void> {
  pfbm.async().ui(outsideName(screen)).show().autoTop();
  await play(600);
}

/** Whether a mark can be seen on a tile, tab or card. */
export const shows = (screen: string, holder: string, mark: string): boolean =>
  !!ui(screen).find(holder)?.find(mark)?.activeInHierarchy;
