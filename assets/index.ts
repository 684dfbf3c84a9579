import { assets } from '#engine';

assets.use({ chunkOfPrefab: () => null, chunkOfScene: () => null, chunkOfBundle: () => null });
