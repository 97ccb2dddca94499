using Brask.Client.Model;

namespace Brask.Pellam.Services;

public interface IUserProvider
{
    /// <summary>Nothing while nobody is signed in.</summary>
    User? User { get; set; }

    /// <summary>"android", "ios" or empty.</summary>
    string Platform { get; }

    /// <summary>Where the player's device hears of news; empty when nowhere.</summary>
    string DeviceToken { get; }
}
