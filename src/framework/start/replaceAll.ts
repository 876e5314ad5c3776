/** Older web views lack the operation. */
export function addReplaceAll(): void {
  String.prototype.replaceAll ??= function (this: string, pattern: string | RegExp, replacement: unknown) {
    const every =
      typeof pattern === 'string'
        ? new RegExp(pattern.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&'), 'g')
        : new RegExp(pattern.source, `${pattern.flags.replace('g', '')}g`);
    return this.replace(every, replacement as string);
  };
}
