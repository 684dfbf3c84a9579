import type { ContentPort, FilePort, UpdatePort } from '#engine';

/** The bundles' files, from a finished update if it has them, otherwise those that came with the app. */
export function updatedContent(packaged: ContentPort, files: FilePort, updates: UpdatePort): ContentPort {
  const newer = (bundle: string, file: string, base: string): string | undefined => {
    const places = base ? [] : updates.searchPaths.map((path) => `${path}data/${bundle}/${file}`);
    return places.find((place) => files.exists(place));
  };
  return {
    async read(bundle, file, base) {
      const path = newer(bundle, file, base);
      return (path && files.readText(path)) || packaged.read(bundle, file, base);
    },
    address(bundle, file, base) {
      const path = newer(bundle, file, base);
      return path ? files.address(path) : packaged.address(bundle, file, base);
    },
  };
}
