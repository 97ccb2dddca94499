/*
 * Runs the menu shown during a battle. OnStart takes the current battle and fills the stars, mode
 * buttons, sliders and tower times. Slider and mode changes take effect at once, while
 * ApplyChanges passes the control mode to the simulation and saves the volumes when the player
 * continues or forfeits. If the application quits instead, OnQuit just keeps changed volumes for
 * the next session.
 */
using System.Numerics;
using Brask.Gameplay.Combat;
using Engine;
using static Brask.AudioManager;
using static Brask.Simulation.SimSystem;

namespace Brask.Sarvik.UI;

/// <summary>The pause menu: star objectives, control mode, volumes, and the way out.</summary>
public sealed class CombatSettingsController : WindowController
{
    /// <summary>
    /// Seconds that must pass between two mode changes.
    /// </summary>
    private const double TIME_BETWEEN_MODE_CHANGES = 0.15;

    /// <summary>
    /// Indexed by the value of AutoControlStates, so the order must follow that enum.
    /// </summary>
    private static readonly string[] modeDescriptions = ["ID_CONTROL_AUTOMATIC_DESC", "ID_CONTROL_MANUAL_DESC", "ID_CONTROL_AUTOMOVE_DESC"];

    /// <summary>One button for each auto-control state, by its value.</summary>
    public List<ButtonBaseController> AutoButtonList = [];
    public Label AutoModeDescription = null!;

    [Stored] private SceneObject _StarsContainer = null!;
    [Stored] private List<StarObjectiveWidget> _Stars = [];
    [Stored] private Slider _MusicSlider = null!;
    [Stored] private Slider _SfxSlider = null!;
    [Stored] private Slider _AmbienceSlider = null!;
    [Stored] private CombatHudPODTimeWidget _PODTimes = null!;

    private CombatGameManager battle = null!;
    /// <summary>
    /// The lowest value lets the first click through, however early it comes.
    /// </summary>
    private double lastControlChangeTime = double.MinValue;
    /// <summary>
    /// The three slider values as they stood on opening, packed in a vector so that one distance
    /// shows whether any has moved.
    /// </summary>
    private Vector3 volumesAtOpening;

    private Vector3 Volumes => new(_MusicSlider.Value, _AmbienceSlider.Value, _SfxSlider.Value);

    public void SetObjectives()
    {
        var level = Gamedata.ChapterLevels.FindByPK(battle.GameConfig.LevelDataID);
        _StarsContainer.Active = level != null && battle.GameConfig.CombatModeType is CombatModeTypes.CAMPAIGN or CombatModeTypes.TIMEDUNGEON;
        if (!_StarsContainer.Active)
            return;
        // The level can't be null here, because the container is active only if one was found.
        StarObjectiveWidget.InitAll(_Stars, level!, earned: null);
        foreach (var (index, star) in _Stars.Index())
        {
            // Without statistics or progress for this star, it stays as InitAll left it.
            if (CombatStatsManager.Instance?.GetStarProgress(index, out bool reached) is not { } progress)
                continue;
            star.SetStarActive(reached);
            // A count is shown only for an unreached goal above 1: with 2 of 3 it helps, while for
            // a goal of 1 it would say nothing.
            if (!reached && level!.GetStarValue(index) is > 1 and var goal)
                star.ShowProgress(progress, goal);
        }
    }

    public void UpdateAutoModeButtons()
    {
        int current = (int)battle.AutoControl;
        // The mode can't be changed in a replay, nor in a battle whose control type is not to be
        // saved.
        bool locked = battle.IsReplay || !battle.ShouldSaveControlType;
        foreach (var (index, button) in AutoButtonList.Index())
            button.SetState(locked ? ButtonState.DISABLED : index == current ? ButtonState.SELECTED : ButtonState.ACTIVE);
        AutoModeDescription.Object.Active = !battle.IsReplay;
        // NONE has no description, so the text is left unchanged.
        if (battle.AutoControl != AutoControlStates.NONE)
            AutoModeDescription.TextKey = modeDescriptions[current];
    }

    [Handler]
    public void OnAutoButtonClicked(int mode)
    {
        // Ignores the mode that is already active and clicks that follow too fast: after a change
        // at 10.00 a click at 10.10 is dropped, and one at 10.20 counts.
        if (mode == (int)battle.AutoControl || Clock.RealNow - lastControlChangeTime < TIME_BETWEEN_MODE_CHANGES)
            return;
        lastControlChangeTime = Clock.RealNow;
        battle.SetAutoControls((AutoControlStates)mode);
        UpdateAutoModeButtons();
    }

    [Handler]
    public void OnMusicVolChanged(float volume) => SetVolume(volume, AudioType.MUSIC);

    /// <summary>
    /// One slider drives two audio types; OnStart reads its position from AMBIENCE alone.
    /// </summary>
    [Handler]
    public void OnAmbienceVolChanged(float volume) => SetVolume(volume, AudioType.AMBIENCE, AudioType.AMBIENCEFX);

    /// <summary>
    /// Covers the interface and character sounds too, though OnStart reads the slider's position
    /// from SFX alone.
    /// </summary>
    [Handler]
    public void OnSfxVolChanged(float volume) =>
        SetVolume(volume, AudioType.UI, AudioType.SFX, AudioType.SFX_IMPORTANT, AudioType.CHARACTER, AudioType.CHARACTER_IMPORTANT);

    [Handler]
    public void OnContinueButton() => Close(_ => ApplyChanges());

    [Handler]
    public void OnQuitButton()
    {
        if (IsClosing)
            return;
        // Confirming runs Forfeit, which closes this menu before it ends the match. Replays and
        // castle tests differ only in the texts.
        var config = new ForfeitScreen.Config { OnQuit = Forfeit };
        if (battle.IsReplay)
            (config.Title, config.Description, config.ForfeitButtonText) = ("ID_QUIT_REPLAY_TITLE_TEXT", "ID_QUIT_REPLAY_DESCRIPTION_TEXT", "ID_BUTTON_QUIT");
        else if (battle.GameConfig.IsCastleTest)
            config.Description = "ID_CASTLE_TEST_LEAVE";
        WindowsManager.Open<ForfeitScreen>(Const.FORFEIT_SCREEN, UILayer.POPUP)?.Init(config);
    }

    protected override void OnStart()
    {
        base.OnStart();
        battle = CombatGameManager.Instance!;
        SetObjectives();
        UpdateAutoModeButtons();
        if (AudioManager.Instance is { } audio)
        {
            _MusicSlider.Value = audio.GetVolume(AudioType.MUSIC);
            _SfxSlider.Value = audio.GetVolume(AudioType.SFX);
            _AmbienceSlider.Value = audio.GetVolume(AudioType.AMBIENCE);
        }

        // Must follow the slider setup; otherwise loading the current volumes would count as a
        // change by the player.
        volumesAtOpening = Volumes;
        _PODTimes.Object.Active = battle.GameConfig.CombatModeType == CombatModeTypes.TOWERDUNGEON;
        // The tower times take a row of their own. If neither they nor the stars are shown, the
        // window shrinks by that row's height.
        if (_PODTimes.Object.Active)
            _PODTimes.Init(battle.GameConfig.LevelDataID, battle.Sim.TotalSeconds);
        else if (!_StarsContainer.Active)
            Rect.SizeDelta -= new Vector2(0, _PODTimes.Rect.Size.Y);
    }

    protected override void OnQuit() => KeepVolumes()?.KeepOptionsForNextSession();

    private static void SetVolume(float volume, params ReadOnlySpan<AudioType> types)
    {
        foreach (var type in types)
            AudioManager.Instance?.SetVolume(type, volume);
    }

    /// <summary>
    /// The changes are applied before the match is forfeited, once the window has closed.
    /// </summary>
    private void Forfeit() => Close(_ =>
    {
        ApplyChanges();
        battle.ForfeitMatch();
    });

    private void ApplyChanges()
    {
        battle.UpdateSimAutoControls();
        KeepVolumes()?.SaveOptions();
    }

    /// <returns>The settings that now hold them, unless the player has left them as they were.</returns>
    private SettingsManager? KeepVolumes()
    {
        // The tolerance absorbs rounding: moving one slider by 0.01 counts as a change, while
        // putting it back where it was does not. Null tells the callers that there is nothing to
        // store.
        if (Vector3.Distance(Volumes, volumesAtOpening) < 0.001f || SettingsManager.Instance is not { } settings)
            return null;
        var options = settings.Settings.Options;
        options.musicVol = _MusicSlider.Value;
        options.ambienceVol = _AmbienceSlider.Value;
        options.sfxVol = _SfxSlider.Value;
        return settings;
    }
}
