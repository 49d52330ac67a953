import {createNavigateAppend} from '../actions/route-tree'

export const makeActionForOpenPathInFilesTab = (path: string) =>
  createNavigateAppend({path: [{props: {path}, selected: 'fsRoot'}]})
