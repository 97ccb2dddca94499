using Brask.Client.Gamedata;

namespace Brask.Pellam.Services;

/// <summary>Gives the game data that is in force.</summary>
public interface IGamedataProvider
{
    /// <summary>Nothing before the first tables are read. New tables replace the old ones as a whole.</summary>
    GamedataWrapper? Gamedata { get; }

    /// <summary>Whether the last download that was asked for has ended.</summary>
    bool Initialized { get; }

    void DownloadGamedata(Action? onComplete);
}
