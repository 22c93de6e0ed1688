import { expect, test } from 'vitest'
import { errorDetails, errorMessage, parseRequestError } from './request-errors'

test.each([
  ['{"code":"x","message":"No"}', '{"code":"x","message":"No"}'],
  ['{"code": "x", "message": "No", "user": {"document": "1020304050"}}', '{"code":"x","message":"No"}'],
  ['{"message": "No", "user": {"document": "1020304050"}}', ''],
  ['<html>1020304050</html>', ''],
  ['timeout', 'timeout'],
])('analytics events describe the response %s as %j', (response, details) => {
  expect(errorDetails(parseRequestError(response))).toBe(details)
})

test.each([
  'El monto máximo es $1.000.000',
  'Solo puedes transferir hasta $ 12.500.000 al mes. Intenta con un monto menor.',
  'El servicio lo presta Zelto S.A.S.',
  'Consulta tus límites en www.zelto.example o escribe a ana_rios@zelto.example',
  'Podrás pagar de nuevo el 31.12.2027 a las 8:00 a.m.',
  'El monto debe ser mayor a $500.00 y menor a $8,000.00 M.N.',
  'Tu RFC no coincide: XAXX010101000 [folio 4821]',
  'O limite diário é de R$ 1.000,00. CNPJ 12.345.678/0001-90',
  'Saldo disponível < R$ 10,00',
  'El monto máximo es S/ 1,500.00',
  'saldo insuficiente',
  'Rechazada.',
  '¡Ups!',
])('shows the message “%s” of the backend', message => {
  expect(errorMessage(parseRequestError(JSON.stringify({ code: 'x', message })), 'Fallback')).toBe(message)
  expect(errorMessage(parseRequestError(message), 'Fallback')).toBe(message)
})

test.each([
  '',
  '500',
  'timeout',
  'pocket_blocked',
  'LIMIT_EXCEEDED',
  'com.zelto.pay.LimitExceeded',
  'com.zelto.pay.LimitExceeded: 1.000.000',
  'java.lang.IllegalStateException: El monto máximo es $1.000.000',
  "TypeError: Cannot read properties of undefined (reading 'id')",
  'ActiveRecord::RecordNotFound: no account',
  '{"error":"El monto máximo es $1.000.000"}',
  '["El monto es obligatorio"]',
  '400 Bad Request: [{"field":"amount"}]',
  '<!DOCTYPE html><h1>Bad Gateway</h1>',
  'Bad Gateway <br/> nginx',
  'Unable to resolve host "api.zelto.example": No address associated with hostname',
  'Failed to connect to api.zelto.example/10.0.0.1:443',
])('hides the technical message “%s”', message => {
  expect(errorMessage(parseRequestError(JSON.stringify({ code: 'x', message })), 'Fallback')).toBe('Fallback')
})
