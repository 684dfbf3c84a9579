/** Rows that the service hands out page by page; each page is asked for once. */
export class Pages {
  static readonly SIZE = 10;
  page = 0;
  /** All rows, as the service said last. */
  total = Pages.SIZE;

  /** The page to ask for now. */
  next(): number | undefined {
    return Math.ceil(this.total / Pages.SIZE) > this.page ? ++this.page : undefined;
  }
}
