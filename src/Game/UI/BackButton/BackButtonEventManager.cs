using Brask.Gameplay.Combat;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Events;

/// <summary>
/// Handles the back key: it presses the most recently registered button, or asks whether to quit if there is none. Where
/// the tutorial holds the player, and in a battle's cinematics, it does nothing. It is added during boot.
/// </summary>
public sealed partial class BackButtonEventManager : Component
{
    private static BackButtonEventManager? _instance;

    // The oldest first.
    private readonly List<BackButtonEventController> _backButtons = [];
    public static BackButtonEventManager? Instance => _instance.Live();

    private static AlertController? AlertInFront =>
        WindowsManager.Instance?.GetTopWindowConfig()?.winController is AlertController { IsIntroComplete: true } alert ? alert : null;

    public static void RegisterBackButton(BackButtonEventController button) => Instance?.RegisterBackButtonInternal(button);

    public static void UnregisterBackButton(BackButtonEventController button) => Instance?.UnregisterBackButtonInternal(button);

    /// <summary>Only the newest button gets the press, even if it does nothing.</summary>
    public void OnBackButtonPressed()
    {
        if (FtueManager.HoldsPlayer || CombatGameManager.Instance?.NISManager is { IsPlayingNIS: true })
            return;
        var newest = FindNewest();
        // A button that has appeared since, such as the battle's, must not take the press from the question.
        if ((quitAlert.Live() ?? FindAlertWithoutButton(newest)) is { IsClosing: false } question)
            question.OnBackButton();
        else if (newest != null)
            newest.OnBackButtonEvent();
        else if (!quitActive && IsAtRest())
            AskToQuit();
    }

    /// <returns>The alert in front, if the key presses none of its buttons. It closes all the same.</returns>
    private static AlertController? FindAlertWithoutButton(BackButtonEventController? newest) =>
        AlertInFront is { } alert && newest?.GetInParents<AlertController>() != alert ? alert : null;

    private BackButtonEventController? FindNewest() => _backButtons.FindLast(static button => button.Live() != null);

    protected override void OnCreate() => _instance = this;

    protected override void OnEnable() =>
        GameEventsManager.Instance.RegisterListener(GameEventsConstants.BACK_BUTTON_PRESSED, OnBackButtonPressed);

    protected override void OnDisable() =>
        GameEventsManager.Instance.UnregisterListener(GameEventsConstants.BACK_BUTTON_PRESSED, OnBackButtonPressed);

    private void RegisterBackButtonInternal(BackButtonEventController button)
    {
        if (!_backButtons.Contains(button))
            _backButtons.Add(button);
    }

    private void UnregisterBackButtonInternal(BackButtonEventController button) => _backButtons.Remove(button);

    /// <summary>While an effect plays, such as an upgrade's or a boss's entrance, no button is there to go back either.</summary>
    private static bool IsAtRest() => GameModeManager.Instance?.CurrentModeType switch
    {
        GameModeManager.GameModeType.HubMode => WindowsManager.Instance?.GetTopWindowConfig()?.winController is HubUIController,
        GameModeManager.GameModeType.CombatMode =>
            CombatHudManager.Instance is { HudVisible: true } && CombatGameManager.Instance is { PauseReasons: PauseReason.None },
        _ => true,
    };

    /// <summary>
    /// The tutorial points at the button or asks for the player's name, or the button skips a talk or answers a question that
    /// has come up on the way.
    /// </summary>
    private static bool IsPartOfTutorial(BackButtonEventController? button) => button?.Get<FtueComponent>() != null
        || button?.GetInParents<EditAccountNameController>() != null
        || button?.GetInParents<AlertController>() != null || button?.GetInParents<DialogController>() != null;
}
