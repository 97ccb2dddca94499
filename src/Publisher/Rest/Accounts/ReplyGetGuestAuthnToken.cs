namespace ZorvSDK.Base;

public sealed class ReplyGetGuestAuthnToken : AuthnTokenReply;
