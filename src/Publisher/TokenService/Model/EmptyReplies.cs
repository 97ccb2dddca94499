namespace ZorvSDK.Sts.Model;

// Replies whose body isn't read.

public sealed class ReplyAuthTokenKeyData : StsMessageBody
{
    public static ReplyAuthTokenKeyData Load(string? body) => new();
}

public sealed class ReplyCommon : StsMessageBody
{
    public static ReplyCommon Load(string? body) => new();
}
