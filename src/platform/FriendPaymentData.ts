/** A friend's request to pay for something. */
export class FriendPaymentData {
  constructor(
    readonly agentDemandNo = '',
    readonly nickName = '',
  ) {}
}
