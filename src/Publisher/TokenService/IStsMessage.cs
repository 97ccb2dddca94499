namespace ZorvSDK.Sts;

/// <summary>Marks the messages of the token service.</summary>
public interface IStsMessage;
