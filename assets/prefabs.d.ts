// The modules that tools/prefabChunks.ts makes. Each chunk is loaded when it is first asked for.

/** The chunks of the table in chunks.ts. */
declare module 'virtual:prefabs' {
  type Files = Readonly<Record<string, import('#engine').PrefabBuilder>>;
  const chunks: Readonly<Record<string, () => Promise<{ default: Files }>>>;
  export default chunks;
}
/** The asset bundles, by the names of their folders. */
declare module 'virtual:bundles' {
  export { default } from 'virtual:prefabs';
}
