import { expect, test } from 'vitest'
import { errorDetails, parseRequestError } from './request-errors'

test.each([
  ['{"code":"x","message":"No"}', '{"code":"x","message":"No"}'],
  ['{"code": "x", "message": "No", "user": {"document": "1020304050"}}', '{"code":"x","message":"No"}'],
  ['{"message": "No", "user": {"document": "1020304050"}}', ''],
  ['<html>1020304050</html>', ''],
  ['timeout', 'timeout'],
])('analytics events describe the response %s as %j', (response, details) => {
  expect(errorDetails(parseRequestError(response))).toBe(details)
})
