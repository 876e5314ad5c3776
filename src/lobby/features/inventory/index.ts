export * from './entries';
export { Hostess } from './mascot/Hostess';
export { HallTouchRotation_DVSK } from './mascot/hallTouchRotation_DVSK';
export { Mascot } from './mascot/Mascot';
export { roleData } from './roles/roleData';
