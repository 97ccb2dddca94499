using Brask.Gameplay.Combat;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Events;

// Enter and Space press the button in front if there is no other, such as "Continue", and the one that the tutorial allows.
// Enter also says yes to a question about what has just been typed.
public sealed partial class BackButtonEventManager
{
    /// <summary>
    /// Whoever still fights with the battle's keys doesn't mean a button, nor one that has just appeared. So long must the keys have
    /// been at rest, and the button been there.
    /// </summary>
    private const float REST_SECONDS = 0.6f;

    /// <summary>When any key went down or up, until the frame before.</summary>
    private double lastChange = double.NegativeInfinity;

    protected override void OnFrame()
    {
        bool isFighting = IsRecent(lastChange);
        lastChange = Input.LastKeyChange;
        bool isEnter = Input.IsPressed(Key.Enter) || Input.IsPressed(Key.PadEnter);
        if ((!isEnter && !Input.IsPressed(Key.Space)) || isFighting || TextInput.AnyFocused)
            return;
        if (Scenes.All<FtueComponent>().Find(static shown => shown.IsForced) is { } target)
            Press(target.Get<ButtonBaseController>());
        else if (isEnter && AlertInFront?.EnterButton is { } yes)
            Press(yes);
        else if (Scenes.All<FteWorldRaycaster>() is [var inWorld, ..])
            inWorld.Press();
        else if (FindOnlyButton() is { } only && !IsRecent(only.ShownAt))
            only.OnBackButtonEvent();
    }

    private static bool IsRecent(double time) => Clock.RealNow - time < REST_SECONDS;

    private static void Press(ButtonBaseController? button)
    {
        if (button?.CanBeClicked() != true)
            return;
        button.PlayAudio();
        button.onClick.Raise();
    }

    private BackButtonEventController? FindOnlyButton()
    {
        var newest = FindNewest();
        if (newest?.Get<ButtonBaseController>() is not { } button || !button.CanBeClicked() || newest.GetInParents<CombatHudController>() != null)
            return null;
        if (FtueManager.HoldsPlayer && !IsPartOfTutorial(newest))
            return null;
        // Beside "Continue", cards and skills only tell what they are.
        bool countsCards = !HasWord(button);
        return Scenes.All<Control>().Exists(control => control != button && (countsCards || control is not ButtonBaseController other || HasWord(other)) && IsChoice(control))
            ? null
            : newest;
    }

    private static bool HasWord(ButtonBaseController button) => button.ButtonText is { Text.Length: > 0 };

    /// <summary>Rewards only tell what they are.</summary>
    private static bool IsChoice(Control control) =>
        Pointer.FindClickPoint(control) != null && control.GetInParents<UIItemRewardListView>() == null;
}
