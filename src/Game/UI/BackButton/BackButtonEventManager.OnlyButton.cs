using Brask.Gameplay.Combat;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Events;

// Enter and Space press the button in front if there is no other, such as "Continue".
public sealed partial class BackButtonEventManager
{
    /// <summary>Whoever still hammers on the attack key doesn't mean a button.</summary>
    private const float HAMMER_SECONDS = 0.6f;

    private static readonly List<Graphic> hits = [];

    private double lastPress = double.MinValue;

    protected override void OnFrame()
    {
        if (!Input.IsPressed(Key.Enter) && !Input.IsPressed(Key.PadEnter) && !Input.IsPressed(Key.Space))
            return;
        bool isHammering = Clock.RealNow - lastPress < HAMMER_SECONDS;
        lastPress = Clock.RealNow;
        if (!isHammering && !TextInput.AnyFocused && FindOnlyButton() is { } button)
            button.OnBackButtonEvent();
    }

    private BackButtonEventController? FindOnlyButton()
    {
        var newest = FindNewest();
        if (newest?.Get<ButtonBaseController>()?.CanBeClicked() != true || newest.GetInParents<CombatHudController>() != null)
            return null;
        if (FtueManager.HoldsPlayer && !IsPartOfTutorial(newest))
            return null;
        return Scenes.All<Control>().Exists(control => control.Object != newest.Object && IsChoice(control)) ? null : newest;
    }

    /// <summary>Rewards only tell what they are.</summary>
    private static bool IsChoice(Control control)
    {
        if (!control.CanInteract || control.GetInParents<UIItemRewardListView>() != null)
            return false;
        if ((control.GetInParents<Canvas>()?.Camera ?? WindowsManager.Instance?.GetUICamera()) is not { } camera)
            return false;
        var middle = camera.WorldToScreen(control.Rect.PointToWorld(new(control.Rect.Area.Center, 0)));
        Pointer.HitsAt(new(middle.X, middle.Y), hits);
        return hits.FirstOrDefault()?.Object.IsWithin(control.Object) == true;
    }
}
