/** Returns one page of a list. `first` is the number of the first page. The services use different names for the query parameters. */
export function paginate<Row>(rows: readonly Row[], query: URLSearchParams, first: 0 | 1 = 1) {
  const parameter = (...names: string[]) => names.flatMap(name => query.get(name) ?? [])[0]
  const size = Number(parameter('size', 'perPage', 'pageSize') ?? 10)
  const page = Number(parameter('page', 'pageNumber') ?? first)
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
