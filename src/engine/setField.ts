/**
 * Sets a field by its name. Those that animations move in every frame are written out, because the language reaches
 * them several times faster that way.
 */
export function setField(object: object, name: string, value: unknown): void {
  const target = object as Record<string, unknown>;
  switch (name) {
    case 'x':
      target.x = value;
      break;
    case 'y':
      target.y = value;
      break;
    case 'angle':
      target.angle = value;
      break;
    case 'scaleX':
      target.scaleX = value;
      break;
    case 'scaleY':
      target.scaleY = value;
      break;
    case 'opacity':
      target.opacity = value;
      break;
    default:
      target[name] = value;
  }
}
