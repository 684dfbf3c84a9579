/** Rows that the service hands out page by page; each page is asked for once. */
export class Pages {
  static readonly SIZE = 10;
  page = 0;
  /** The number of all rows, as the service last said. */
  total = Pages.SIZE;

  /** The next page to ask for; undefined after the last one. */
  next(): number | undefined {
    return Math.ceil(this.total / Pages.SIZE) > this.page ? ++this.page : undefined;
  }
}
