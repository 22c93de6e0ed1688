/** Returns the page of a list that the query parameters select. Their names differ between services. */
export function paginate<Row>(rows: readonly Row[], query: URLSearchParams, firstPage: 0 | 1 = 1) {
  const parameter = (...names: string[]) => names.flatMap(name => query.get(name) ?? [])[0]
  const size = Number(parameter('size', 'perPage', 'pageSize') ?? 10)
  const page = Number(parameter('page', 'pageNumber') ?? firstPage)
  const content = rows.slice((page - firstPage) * size, (page - firstPage + 1) * size)
  const total_pages = Math.max(1, Math.ceil(rows.length / size))
  return {
    content,
    page,
    size,
    number_of_elements: content.length,
    total_elements: rows.length,
    total_pages,
    first: page === firstPage,
    last: page - firstPage + 1 >= total_pages,
  }
}
