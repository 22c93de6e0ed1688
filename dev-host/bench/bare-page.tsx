/*
 * Draws a single heading with React, if the `page` element exists.
 */
import { createRoot } from 'react-dom/client'

const element = document.getElementById('page')
if (element) createRoot(element).render(<h1>Hola</h1>)
