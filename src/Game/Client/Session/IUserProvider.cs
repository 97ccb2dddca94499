using Brask.Client.Model;

namespace Brask.Pellam.Services;

public interface IUserProvider
{
    /// <summary>Null while nobody is signed in.</summary>
    User? User { get; set; }

    /// <summary>"android", "ios" or empty.</summary>
    string Platform { get; }

    /// <summary>The push notification token, or empty.</summary>
    string DeviceToken { get; }
}
