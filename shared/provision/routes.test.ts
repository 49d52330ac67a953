jest.mock('./routes', () => ({newRoutes: {deviceAdd: {}, login: {}}}))

test.each([
  ['login', () => require('@/login/routes')],
  ['deviceAdd', () => require('@/devices/routes')],
])('a page of provisioning cannot take the place of "%s" unnoticed', (name, load) => {
  expect(load).toThrow(`Two entries are named "${name}".`)
})
