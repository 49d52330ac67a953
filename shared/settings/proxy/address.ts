/** A host may hold colons itself. */
export const splitAddress = (addressWithPort: string) => {
  const colon = addressWithPort.lastIndexOf(':')
  return colon < 0
    ? {address: addressWithPort, port: '8080'}
    : {address: addressWithPort.slice(0, colon), port: addressWithPort.slice(colon + 1)}
}

/** What is wrong with it, if anything. A proxy that isn't there cuts the service off. */
export const checkAddress = (address: string, port: string) => {
  if (!/^\S+$/.test(address)) return 'Please enter the address of the proxy.'
  if (!/^\d+$/.test(port) || Number(port) < 1 || Number(port) > 65_535)
    return 'The port must be a number from 1 to 65535.'
}
