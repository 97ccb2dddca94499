using System.Numerics;
using Brask.Events;
using Brask.Gameplay.Combat.NIS;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

// From a room's first tick until the player has control.
public sealed partial class CombatDungeonManager
{
    private const float SettleSeconds = 0.25f;

    /// <summary>An intro that hasn't started by then is treated as missing.</summary>
    private const float IntroTimeoutSeconds = 3;

    private IDisposable? inputBlocker;
    private bool hasIntroStarted;
    private bool hasFadedIn;

    public bool IsPlayingIntro { get; private set; }

    public bool HasValidSimNISIntro => NISManager.HasIntroNIS && hasSimIntroNISDirector;

    /// <param name="isTransition">Keeps the layout and plays only the HUD's intro.</param>
    /// <param name="callback">Is called when the HUD's intro is over.</param>
    public void StartRoom(bool isTransition, Action? callback = null) => Run(StartRoomSteps(isTransition, callback));

    private static bool IsIntro(object? cinematic) => cinematic is SimNISExecutableData { trigger: SimNISExecutableData.TriggerType.Intro };

    private IEnumerator<Wait> StartRoomSteps(bool isTransition, Action? callback)
    {
        gameManager.AllowInput = true;
        if (AdditiveScenes)
            yield return Wait.For(ShowOnlyCurrentScene());
        CreateProps();
        _visualCollisionPlanes.Setup(Room.Playfield);
        CreateWaypointMarkers();
        if (!isTransition)
        {
            hasIntroStarted = hasFadedIn = false;
            LoadLayoutPrefab(Room.Playfield);
            yield return Wait.Seconds(SettleSeconds);
            ShowHud(false);
        }
        yield return Wait.Seconds(SettleSeconds);
        if (Hud is { } hud)
            Run(hud.PlayIntro(HasValidSimNISIntro, callback));
        else
            callback?.Invoke();
        if (!isTransition)
            yield return Wait.For(EnsureIntro());
    }

    /// <summary>Hands control to the player where no cinematic does: the room has none, or it never starts or ends.</summary>
    private IEnumerator<Wait> EnsureIntro()
    {
        double deadline = Clock.Now + IntroTimeoutSeconds;
        while (!hasIntroStarted && Clock.Now < deadline && HasValidSimNISIntro)
            yield return Wait.Frame;
        if (!hasIntroStarted)
            OnIntroStarted();
        while (NISManager.IsPlayingNIS)
            yield return Wait.Frame;
        if (IsPlayingIntro)
            OnIntroCompleted();
    }

    private void OnCinematicStarted(object? cinematic)
    {
        if (IsIntro(cinematic) && !hasIntroStarted)
            OnIntroStarted();
    }

    private void OnCinematicEnded(object? cinematic)
    {
        if (IsIntro(cinematic) && IsPlayingIntro)
            OnIntroCompleted();
    }

    private void OnIntroStarted()
    {
        IsPlayingIntro = hasIntroStarted = true;
        // The last room's cinematics may have switched off the party's own movement.
        gameManager.SetAutoControls(gameManager.AutoControl);
        gameManager.UpdateSimAutoControls();
        FadeInWithSound();
    }

    private void OnIntroCompleted()
    {
        IsPlayingIntro = false;
        UnblockInput();
        ShowHud(true);
        ActorManager.UpdateIndicatorVisibility();
        // The game camera cuts to the party instead of gliding there.
        SarvikCameraManager.Instance?.SetCameraDampingTemporary(Vector3.Zero, SettleSeconds);
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_COMBAT_INTRO_FINISH);
        Later(0, () =>
        {
            Hud?.AllowNisSetVisibility(true);
            gameManager.TickPhaseState = gameManager.DefaultTickPhaseState;
        });
    }

    private void FadeInWithSound()
    {
        if (hasFadedIn)
            return;
        hasFadedIn = true;
        AudioManager.PlayIdFromAudioBank("battle_start");
        WindowsManager.FadeIn(null);
    }

    private void UnblockInput()
    {
        inputBlocker?.Dispose();
        inputBlocker = null;
    }
}
