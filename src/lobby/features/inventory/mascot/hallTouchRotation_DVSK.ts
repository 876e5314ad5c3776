import { component } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { RoleKeeper } from './roleKeeper';

/** The mascot of the edition that runs by default is neither seen nor heard. */
@activeUIEmit
@component('HallTouchRotation_DVSK')
export class HallTouchRotation_DVSK extends RoleKeeper {}

declare module '#framework/uibus/views' {
  interface Views {
    hallTouchRotation_DVSK: HallTouchRotation_DVSK;
  }
}
