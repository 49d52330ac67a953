import {showAlert} from '@/platform/alert'
import {copyText} from '@/platform/clipboard'
import {leftToRight} from '@/util/directions'
import openURL from '@/util/open-url'

export const showLinkMenu = (url: string) =>
  showAlert('', leftToRight(url), [
    {style: 'cancel', text: 'Cancel'},
    {onPress: () => openURL(url), text: 'Open Link'},
    {onPress: () => void copyText(url), text: 'Copy Link'},
  ])
