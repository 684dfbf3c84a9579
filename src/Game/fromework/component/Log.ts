// Logging for developers, which does nothing in this client.

export const showLog = true;

export function debug(..._what: readonly unknown[]): void {}
export function log(..._what: readonly unknown[]): void {}
export function info(..._what: readonly unknown[]): void {}
export function error(..._what: readonly unknown[]): void {}
