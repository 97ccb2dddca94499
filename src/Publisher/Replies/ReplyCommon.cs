using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>The reply of an operation that has no data.</summary>
public sealed class ReplyCommon : ReplyRecord;
