using Brask.Client;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// Says on the start picture that the game is still connecting, and lets the player leave. It stays for the whole run, has its own
/// canvas above the loading views, and is seen only when a start takes longer than usual.
/// </summary>
public sealed class ConnectingNotice : Component
{
    private const string Template = "Login/ConnectingNotice";
    private const double PatienceSeconds = 3;

    [Stored] private SceneObject _Plate = null!;

    private double waitedSeconds;

    private static bool IsPictureAlone => ClientManager.Instance is { IsPlayerSetUp: false }
        && GameModeManager.Instance is { CurrentModeType: GameModeManager.GameModeType.TransitionMode }
        && ServiceLocator.Get<BraskVideoPlayerManager>() is { IsPlaying: false }
        && WindowsManager.Instance?.GetTopWindowConfig() == null;

    public static void Prepare() => UIPrefabsManager.Load(Template);

    protected override void OnCreate() => Object.Persist();

    protected override void OnFrame()
    {
        waitedSeconds = IsPictureAlone ? waitedSeconds + Clock.RealDelta : 0;
        _Plate.Active = waitedSeconds >= PatienceSeconds;
    }

    [Handler] private void Quit() => App.Quit();
}
