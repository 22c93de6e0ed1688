/** One page of a list, as the backend gives it: `size` rows from page `page`, counted from `first`. */
export function pageOf<Row>(rows: readonly Row[], query: URLSearchParams, first: 0 | 1) {
  const size = Number(query.get('size') ?? 10)
  const page = Number(query.get('page') ?? first)
  const content = rows.slice((page - first) * size, (page - first + 1) * size)
  const total_pages = Math.max(1, Math.ceil(rows.length / size))
  return {
    content,
    page,
    size,
    number_of_elements: content.length,
    total_elements: rows.length,
    total_pages,
    first: page === first,
    last: page - first + 1 >= total_pages,
  }
}

/** The same in the form of the services that ask for `pageSize` and `pageNumber`, from 1. */
export function numberedPageOf<Row>(rows: readonly Row[], asked: URLSearchParams) {
  const query = new URLSearchParams({ page: asked.get('pageNumber') ?? '1', size: asked.get('pageSize') ?? '20' })
  const { page, total_pages, total_elements, number_of_elements, ...rest } = pageOf(rows, query, 1)
  return {
    ...rest,
    number: page,
    totalPages: total_pages,
    totalElements: total_elements,
    numberOfElements: number_of_elements,
  }
}
