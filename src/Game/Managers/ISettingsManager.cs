using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>Keeps the player's settings.</summary>
public interface ISettingsManager
{
    /// <summary>Nothing before he has signed in.</summary>
    UserSettings? Settings { get; }
}
