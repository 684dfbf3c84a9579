interface ImportMetaEnv {
  /** Written into the package when it is built for a service of its own. */
  readonly DEPLOYMENT?: Readonly<typeof import('./deployment').standard>;
}
