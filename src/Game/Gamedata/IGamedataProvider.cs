using Brask.Client.Gamedata;

namespace Brask.Pellam.Services;

/// <summary>Gives everybody the game data.</summary>
public interface IGamedataProvider
{
    /// <summary>Missing before the first download.</summary>
    GamedataWrapper? Gamedata { get; }

    /// <summary>False while game data is being fetched, and after that failed.</summary>
    bool Initialized { get; }

    /// <summary>
    /// Fetches the game data that the server announced last. When that fails, the player is told and the game starts
    /// again, so the callback doesn't come.
    /// </summary>
    void DownloadGamedata(Action? onComplete);
}
