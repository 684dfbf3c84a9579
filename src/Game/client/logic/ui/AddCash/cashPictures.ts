/** Pictures of the deposits, from the largest to the smallest. */
export const cashPictures = [
  'props/treasure',
  'shop/cash5',
  'shop/cash4',
  'shop/cash3',
  'shop/cash2',
  'shop/cash1',
] as const;
