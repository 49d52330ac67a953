/*
 * Starts the service on the port from PORT, or on 8080, and prints its address or ends the process
 * with code 1.
 */
import {parseArgs} from 'node:util'
import {serve} from './http/server'
import {createService} from './service'

const {values} = parseArgs({
  options: {control: {type: 'boolean'}, metro: {type: 'string'}},
})
const wanted = Number(process.env['PORT'] ?? 8080)

serve(createService(), {...values, port: wanted}).then(
  ({port}) => console.log(`The Zarnith client is at http://localhost:${port}`),
  error => {
    // Only a taken port gets advice; other errors are printed whole.
    console.error(error.code === 'EADDRINUSE' ? `Port ${wanted} is taken. Choose another with PORT.` : error)
    process.exit(1)
  }
)
