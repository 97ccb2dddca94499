using Engine;

namespace Brask;

/// <summary>Fetches downloadable content: as a step of the boot, and later at the tutorial's gates.</summary>
public interface IGameDLCService : IBootService
{
    /// <summary>Fetches the game content behind the download screen.</summary>
    void StartDownload();

    /// <summary>Shows the download screen until the running download has ended.</summary>
    void BlockAndShowDLCProgress(Action? cb);

    /// <summary>Fetches the entries that have one of the tags or ids; without either list, all.</summary>
    /// <param name="downloadCheck">Asks before a large download.</param>
    IEnumerator<Wait> RequestDLC(List<string>? tags, List<string>? assetId, bool downloadCheck, bool inBackground);

    /// <summary>Plays a video, which may be skipped once the download is complete.</summary>
    IEnumerator<Wait> RequestDLCWithVideo(string video, List<string>? tags, List<string>? assetId);

    void RequestDLCWithVideo(string video, List<string>? tags, List<string>? assets, Action<bool> result);
}
