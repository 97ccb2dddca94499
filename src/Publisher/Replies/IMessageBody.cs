namespace ZorvSDK.Core;

/// <summary>Marks the data of a successful <see cref="Reply"/>.</summary>
public interface IMessageBody;
