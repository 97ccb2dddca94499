namespace ZorvSDK.Core;

/// <summary>In whose name a REST request is made.</summary>
public enum AccessTokenType
{
    Session,
    User,
    App,

    /// <summary>Becomes <see cref="Session"/> or <see cref="App"/> when the request is sent, by whether there is a session.</summary>
    Unknown,
}
