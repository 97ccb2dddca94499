using Brask.Gameplay.Combat;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Events;

// Enter and Space press the button in front if there is no other, such as "Continue", and the one that the tutorial allows.
public sealed partial class BackButtonEventManager
{
    /// <summary>Whoever still hammers on the attack key doesn't mean a button.</summary>
    private const float HAMMER_SECONDS = 0.6f;

    private double lastPress = double.MinValue;

    protected override void OnFrame()
    {
        if (!Input.IsPressed(Key.Enter) && !Input.IsPressed(Key.PadEnter) && !Input.IsPressed(Key.Space))
            return;
        bool isHammering = Clock.RealNow - lastPress < HAMMER_SECONDS;
        lastPress = Clock.RealNow;
        if (isHammering || TextInput.AnyFocused)
            return;
        if (Scenes.All<FtueComponent>().Find(static shown => shown.IsForced) is { } target)
            Press(target.Get<ButtonBaseController>());
        else
            FindOnlyButton()?.OnBackButtonEvent();
    }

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
