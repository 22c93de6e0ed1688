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
