/** Made by tools/prefabChunks.ts: the chunks of the table in chunks.ts, each loaded when first asked for. */
declare module 'virtual:prefabs' {
  type Files = Readonly<Record<string, import('#engine').PrefabBuilder>>;
  const chunks: Readonly<Record<string, () => Promise<{ default: Files }>>>;
  export default chunks;
}
