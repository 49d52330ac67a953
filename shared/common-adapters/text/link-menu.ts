/*
 * Shows an alert from which an address can be opened or copied.
 */
import {showAlert} from '@/platform/alert'
import {copyText} from '@/platform/clipboard'
import {leftToRight} from '@/util/directions'
import openURL from '@/util/open-url'

const copyLink = (url: string) =>
  copyText(url).catch((error: Error) => showAlert('Error', error.message, [{text: 'OK'}]))

/**
 * Only the address on display passes through `leftToRight`; opening and copying get it as it came.
 */
export const showLinkMenu = (url: string) =>
  showAlert('', leftToRight(url), [
    {style: 'cancel', text: 'Cancel'},
    {onPress: () => openURL(url), text: 'Open Link'},
    {onPress: () => void copyLink(url), text: 'Copy Link'},
  ])
