import { component } from '#engine';
import { RoleKeeper } from './roleKeeper';

/** The mascot of the edition that runs by default is neither seen nor heard. */
@component('HallTouchRotation_DVSK')
export class HallTouchRotation_DVSK extends RoleKeeper {}
