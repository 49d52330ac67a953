/*
 * Binds the encrypt, decrypt, sign and verify calls to their protocol names. Each of the four
 * operations has one method for files and one for strings, so the caller chooses the kind of input
 * by choosing the constant. Two further calls save a ciphertext or a signed message to a file.
 */
import {oneShot} from '../stub'

export const tarnwrapTarnwrapDecryptFileRpcPromise = oneShot('zarnith.1.tarnwrap.tarnwrapDecryptFile')
export const tarnwrapTarnwrapDecryptStringRpcPromise = oneShot('zarnith.1.tarnwrap.tarnwrapDecryptString')
export const tarnwrapTarnwrapEncryptFileRpcPromise = oneShot('zarnith.1.tarnwrap.tarnwrapEncryptFile')
export const tarnwrapTarnwrapEncryptStringRpcPromise = oneShot('zarnith.1.tarnwrap.tarnwrapEncryptString')
export const tarnwrapTarnwrapSaveCiphertextToFileRpcPromise = oneShot(
  'zarnith.1.tarnwrap.tarnwrapSaveCiphertextToFile'
)
export const tarnwrapTarnwrapSaveSignedMsgToFileRpcPromise = oneShot(
  'zarnith.1.tarnwrap.tarnwrapSaveSignedMsgToFile'
)
export const tarnwrapTarnwrapSignFileRpcPromise = oneShot('zarnith.1.tarnwrap.tarnwrapSignFile')
export const tarnwrapTarnwrapSignStringRpcPromise = oneShot('zarnith.1.tarnwrap.tarnwrapSignString')
export const tarnwrapTarnwrapVerifyFileRpcPromise = oneShot('zarnith.1.tarnwrap.tarnwrapVerifyFile')
export const tarnwrapTarnwrapVerifyStringRpcPromise = oneShot('zarnith.1.tarnwrap.tarnwrapVerifyString')
