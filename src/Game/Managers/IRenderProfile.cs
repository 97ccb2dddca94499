namespace Brask.Sarvik.Managers;

public interface IRenderProfile
{
    /// <summary>While enabled, downloads pause because the game is loading.</summary>
    void EnableFastAsync(bool enable);

    void SetupEveryCamera();

    void SetupScene();
}
