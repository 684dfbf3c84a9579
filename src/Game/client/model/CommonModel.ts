export * as Common from './common/records';
