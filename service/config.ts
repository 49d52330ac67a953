import {
  DbType,
  ProcessType,
  Reachable,
  StatsSeverityLevel,
  UpdateInfoStatus2,
} from '@/constants/protocol/zarnith1/enums'
import {userReacjis} from './chat/reactions'
import {refusal} from './error'
import type {Handlers} from './handlers'
import type {World} from './world'

const nothing = () => undefined

export const config: Handlers = {
  'zarnith.1.appState.updateMobileNetState': nothing,
  'zarnith.1.config.appendGUILogs': nothing,
  'zarnith.1.config.getBootstrapStatus': (_params, world) => {
    const user = world.users.get(world.username)
    return {
      deviceID: user ? world.device.id : '',
      deviceName: user ? world.device.name : '',
      fullname: user?.fullName ?? '',
      httpSrvInfo: world.address ? {address: world.address, token: world.token} : undefined,
      loggedIn: !!user,
      registered: world.accounts.size > 0,
      uid: user?.uid ?? '',
      userReacjis: userReacjis(world, world.username),
      username: world.username,
    }
  },
  'zarnith.1.config.getUpdateInfo2': () => ({status: UpdateInfoStatus2.ok}),
  'zarnith.1.config.guiGetValue': ({path}, world) => {
    const value = world.gui.get(path)
    if (!value) throw refusal('scnotfound', `no such key: ${path}`)
    return value
  },
  'zarnith.1.config.guiSetValue': ({path, value}, world) => {
    world.gui.set(path, value)
  },
  'zarnith.1.config.toggleRuntimeStats': (_params, world) => {
    world.showsStats = !world.showsStats
    if (world.showsStats) reportStats(world)
    else world.push('zarnith.1.NotifyRuntimeStats.runtimeStatsUpdate', {})
  },
  'zarnith.1.config.updateLastLoggedInAndServerConfig': nothing,
  'zarnith.1.reachability.checkReachability': () => ({reachable: Reachable.yes}),
  'zarnith.1.reachability.startReachability': () => ({reachable: Reachable.yes}),
}

const megabytes = (bytes: number) => `${Math.round(bytes / 2 ** 20)}MB`

/** The figures of this process, every second while somebody looks at them. */
const reportStats = (world: World) => {
  if (!world.showsStats) return
  const {arrayBuffers, external, heapTotal, heapUsed, rss} = process.memoryUsage()
  const {system, user} = process.cpuUsage()
  const cpu = (system + user) / (process.uptime() * 1e6)
  world.push('zarnith.1.NotifyRuntimeStats.runtimeStatsUpdate', {
    stats: {
      convLoaderActive: false,
      dbStats: [{memCompActive: false, tableCompActive: false, type: DbType.main}],
      perfEvents: world.recentCalls().map(method => ({message: `Call ${method}`})),
      processStats: [
        {
          cpu: `${Math.round(cpu * 100)}%`,
          cpuSeverity: cpu > 0.5 ? StatsSeverityLevel.warning : StatsSeverityLevel.normal,
          free: megabytes(heapTotal - heapUsed),
          goheap: megabytes(heapUsed),
          goheapsys: megabytes(heapTotal),
          goreleased: megabytes(arrayBuffers),
          resident: megabytes(rss),
          residentSeverity: StatsSeverityLevel.normal,
          type: ProcessType.main,
          virt: megabytes(rss + external),
        },
      ],
      selectiveSyncActive: false,
    },
  })
  world.later(1000, () => reportStats(world))
}
