// Developers' lines, which the client does not write.

export const showLog = true;

export function debug(..._what: readonly unknown[]): void {}
export function log(..._what: readonly unknown[]): void {}
export function info(..._what: readonly unknown[]): void {}
export function error(..._what: readonly unknown[]): void {}
