namespace Brask.Sarvik;

/// <summary>Covers the screen with a picture for as long as the game prepares something.</summary>
public interface ILoadingScreenService
{
    /// <param name="cb">Comes when the picture stands and all behind it is dark.</param>
    void Launch(LoadingScreenParams? lsData, Action? cb);

    /// <summary>Takes the picture away, once it stands.</summary>
    /// <param name="cb">Comes when it is gone.</param>
    void Stop(Action? cb);
}
