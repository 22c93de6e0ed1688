import { expect, test } from 'vitest'
import { stackTraceElements } from './logger'

test('parses the frames of a stack trace', () => {
  const stack = `TypeError: no
    at Navigator.routes.open (https://pay.example/assets/index.js:10:5)
    at async load (https://pay.example/assets/index.js:20:7)
    at new Page (index.js:3:1)
    at https://pay.example/assets/index.js:30:9
    at Array.map (<anonymous>)`
  expect(stackTraceElements(stack)).toEqual([
    { file: 'https://pay.example/assets/index.js', line: '10', column: '5', class: 'Navigator', method: 'routes.open' },
    { file: 'https://pay.example/assets/index.js', line: '20', column: '7', method: 'load' },
    { file: 'index.js', line: '3', column: '1', method: 'Page' },
    { file: 'https://pay.example/assets/index.js', line: '30', column: '9', method: '<fn>' },
    { file: '<anonymous>', line: '0', column: '0', class: 'Array', method: 'map' },
  ])
})
