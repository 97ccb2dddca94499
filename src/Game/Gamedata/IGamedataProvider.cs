using Brask.Client.Gamedata;

namespace Brask.Pellam.Services;

/// <summary>Gives everybody the game data.</summary>
public interface IGamedataProvider
{
    /// <summary>Null before the first download.</summary>
    GamedataWrapper? Gamedata { get; }

    /// <summary>False while game data is being fetched, and after that failed.</summary>
    bool Initialized { get; }

    /// <summary>
    /// Downloads the game data that the server announced last. On failure the player sees an error and the game restarts,
    /// so the callback isn't called.
    /// </summary>
    void DownloadGamedata(Action? onComplete);
}
