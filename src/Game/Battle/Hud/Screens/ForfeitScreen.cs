/*
 * Fills in a confirmation window and reports back once the player confirms. Init stores the
 * callback and takes each text from the config, or a default where the config has null.
 * GetCostText picks the default description from the battle that is running. Both handlers close
 * the window through OnReconsider, and only OnQuit goes on to invoke the callback.
 */
using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Asks whether the player really wants to give up or retreat.</summary>
public sealed class ForfeitScreen : SarvikWindowController
{
    [Stored] private Label _TitleText = null!;
    [Stored] private Label _DescriptionText = null!;
    [Stored] private ButtonBaseController _ReconsiderButton = null!;
    [Stored] private ButtonBaseController _QuitButton = null!;
    private Action? _onQuit;

    public void Init(Config config)
    {
        _onQuit = config.OnQuit;
        _TitleText.TextKey = config.Title ?? "ID_FORFEIT_WARNING_HEADER";
        _DescriptionText.TextKey = config.Description ?? GetCostText();
        _QuitButton.SetText(LocalizeText(config.ForfeitButtonText ?? "ID_FORFEIT"));
    }

    [Handler]
    public new void OnQuit()
    {
        // A press that arrives while the window is closing is dropped, so it can't invoke the
        // callback.
        if (IsClosing)
            return;
        // Closing comes first, so both buttons are already off when the callback runs.
        OnReconsider();
        _onQuit?.Invoke();
    }

    [Handler]
    public void OnReconsider()
    {
        _ReconsiderButton.Interactable = _QuitButton.Interactable = false;
        Close();
    }

    /// <returns>The text's id: it names what was paid for the battle, or what a loss costs.</returns>
    private static string GetCostText()
    {
        var battle = CurrentBattle.Manager?.GameConfig;
        bool hasSupport = battle?.Player.SupportMerc != null;
        // A mode whose condition fails drops to the last case: a campaign level with Cost 0 gets
        // ID_FORFEIT_WARNING_DESC, and so does a missing battle.
        return battle?.CombatModeType switch
        {
            CombatModeTypes.TOWERDUNGEON => hasSupport ? "ID_FORFEIT_STAIR_SUPPORT_DESC" : "ID_FORFEIT_STAIR_DESC",
            CombatModeTypes.COLISEUM_APVP when CombatMatchEndHandler.GetColiseumPoints(battle.ColiseumInput?.ColiseumId) > 0 => "ID_FORFEIT_ARENA_DESC",
            CombatModeTypes.SIEGE when ServiceLocator.Get<IUserStatProvider>()?.UserStat is { Influences: > 0 } => "ID_FORFEIT_SIEGE_DESC",
            CombatModeTypes.CAMPAIGN or CombatModeTypes.TIMEDUNGEON when CurrentBattle.Gamedata.ChapterLevels.FindByPK(battle.LevelDataID) is { Cost: > 0 } =>
                hasSupport ? "ID_FORFEIT_ROAD_SUPPORT_DESC" : "ID_FORFEIT_ROAD_DESC",
            _ => "ID_FORFEIT_WARNING_DESC",
        };
    }

    /// <summary>The texts are ids; those left out ask about giving up.</summary>
    public sealed class Config
    {
        public Action? OnQuit;
        public string? Title;
        public string? Description;
        public string? ForfeitButtonText;
    }
}
