using System.Numerics;
using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik;

/// <summary>The battle mode. The battle's manager loads the level, fades in and returns to the hub.</summary>
public sealed partial class CombatMode : GameMode
{
    public const string DEFAULT_SCENE = "sc_lvl_default";

    private const string AUDIO_BANK = "Battle";
    private const string MANAGER_TEMPLATE = "CombatGameManager";

    private static readonly UILayer[] layersToClose =
        [UILayer.DIALOGUE, UILayer.TOPBAR, UILayer.POPUP, UILayer.OVERLAY, UILayer.SCREEN, UILayer.BATTLE];

    private CombatModeConfig? _config;
    private Operation? loading;

    public override IEnumerator<Wait> OnLoad()
    {
        var audio = ServiceLocator.Get<IAudioManager>();
        FXManager.Existing?.PurgeActiveFX();
        audio?.LoadAudioBank(AUDIO_BANK);
        _config = Data as CombatModeConfig;
        audio?.ToggleMute(true);
        try
        {
            double start = Clock.RealNow;
            yield return Wait.For(LoadScene($"{DEFAULT_SCENE}_Bundle/{DEFAULT_SCENE}"));
            var battle = GetCombatGameManager();
            // On the battle itself, so that cleaning it up also ends its loading.
            loading = battle.Run(battle.Init(_config));
            yield return Wait.For(loading);
            battle.LastLevelLoadTime = (float)(Clock.RealNow - start);
        }
        finally
        {
            // Also when another mode is forced meanwhile.
            audio?.ToggleMute(false);
        }
    }

    public override IEnumerator<Wait> OnUnload()
    {
        // A forced mode change can leave a battle that nobody has cleaned up.
        CombatGameManager.Instance?.Cleanup(changeMode: false);
        ServiceLocator.Get<IAudioManager>()?.UnloadAudioBank(AUDIO_BANK);
        yield return Wait.Frame;
    }

    public override void OnReady()
    {
        if (loading is { Ending: Ending.Finished })
        {
            Device.Current.StayAwake = true;
            return;
        }
        // Whoever has cleaned the battle up while it was loading also leaves this mode.
        if (loading is { Ending: Ending.Stopped or Ending.Destroyed })
            return;
        // A battle that could not be built has no HUD through which the player could leave it.
        FtueManager.CompleteLevelTutorial();
        if (CombatGameManager.Instance is { IsReplay: true } replay)
            replay.GiveUpReplay();
        else
            GameModeManager.Instance?.SetMode(_config?.ReturnMode ?? GameModeManager.GameModeType.HubMode, forceLoad: true);
    }

    public override IEnumerator<Wait> FadeIn()
    {
        yield return Wait.Frame;
    }

    public override IEnumerator<Wait> FadeOut()
    {
        yield return Wait.For(WindowsManager.FadeOutAsync());
        foreach (var layer in layersToClose)
            WindowsManager.CloseAllOnLayer(layer);
    }

    /// <summary>Reuses the manager of the previous battle, if it still exists.</summary>
    private static CombatGameManager GetCombatGameManager() =>
        CombatGameManager.Instance
        ?? Engine.Assets.Installed.Load<SceneObject>(MANAGER_TEMPLATE)?.Copy(null, Vector3.Zero, Quaternion.Identity).Get<CombatGameManager>()
        ?? throw new InvalidOperationException($"The battle can't start: '{MANAGER_TEMPLATE}' is missing");
}
