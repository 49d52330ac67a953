import {pluralize} from '@/util/words'

/** "1,200 members". Nothing for a team that nobody has counted. */
export const describeMemberCount = (count: number) =>
  count < 0 ? '' : `${count.toLocaleString()} ${pluralize('member', count)}`
