/*
 * Types the calls that encrypt, decrypt, sign and verify text, and the reports on operations that
 * go by file name. The calls give their result as the answer, while the reports carry none.
 */
import type {Call, Incoming} from '../wire'
import type {TarnwrapOperationType} from '../zarnith1/enums'

export interface TarnwrapSender {
  fullname: string
  username: string
}

/**
 * Decryption gives a `sender` even when `signed` is false, so read the flag before naming an
 * author.
 */
export interface CryptoCalls {
  'zarnith.1.tarnwrap.tarnwrapDecryptString': Call<
    {ciphertext: string},
    {info: {sender: TarnwrapSender}; plaintext: string; signed: boolean}
  >
  'zarnith.1.tarnwrap.tarnwrapEncryptString': Call<
    {opts: {includeSelf: boolean; recipients: ReadonlyArray<string>; signed: boolean}; plaintext: string},
    /** Also tells of a recipient who has no account yet. */
    {ciphertext: string; unresolvedSBSAssertion: string; usedUnresolvedSBS: boolean}
  >
  'zarnith.1.tarnwrap.tarnwrapSignString': Call<{plaintext: string}, string>
  'zarnith.1.tarnwrap.tarnwrapVerifyString': Call<
    {signedMsg: string},
    {plaintext: string; sender: TarnwrapSender; verified: boolean}
  >
}

/**
 * No operation id is here: `filename` and `opType` alone tie a progress report to its start.
 */
export interface TarnwrapReport {
  filename: string
  opType: TarnwrapOperationType
}

export interface CryptoIncoming {
  'zarnith.1.NotifyTarnwrap.tarnwrapOperationDone': Incoming<TarnwrapReport>
  'zarnith.1.NotifyTarnwrap.tarnwrapOperationProgress': Incoming<
    TarnwrapReport & {bytesComplete: number; bytesTotal: number}
  >
  'zarnith.1.NotifyTarnwrap.tarnwrapOperationStart': Incoming<TarnwrapReport>
}
