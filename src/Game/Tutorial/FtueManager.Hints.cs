using System.Numerics;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.Managers;

// Hints: lines about the screen in front, one at a time, which go with it.
public sealed partial class FtueManager
{
    /// <summary>From the view's lower edge to the middle of a hint, in UI units.</summary>
    private const float HINT_HEIGHT = 44;

    private BaseCalloutController? hint;
    private WindowController? hintedScreen;

    private static WindowController? ScreenInFront => WindowsManager.Instance?.GetTopWindowConfig()?.winController;

    private void ShowHint(string textId)
    {
        hint.Live()?.CompleteCallout();
        if (GlobalCalloutsController.OpenCallout(CoreConst.FTE_CALLOUT_TEMPLATE) is not { } callout)
            return;
        (hint, hintedScreen) = (callout, ScreenInFront);
        callout.Text = Texts.Localize(textId);
        GlobalCalloutsController.PlaceInView(callout, GetHintPosition());
        GlobalCalloutsController.ShowCallout(callout, () => hint = null);
    }

    /// <summary>Screens begin at their top with what the hint is about; in a battle it happens below.</summary>
    private static Vector2 GetHintPosition() => CurrentTutorialType == FteType.LEVEL
        ? GlobalCalloutsController.GetPresetPosition(GlobalCalloutsController.PresetPosition.TOP)
        : new(0, HINT_HEIGHT - WindowsManager.Instance!.ViewSize.Y / 2);

    private void CloseHintOfLeftScreen()
    {
        if (hint != null && ScreenInFront != hintedScreen)
            hint.Live()?.CompleteCallout();
    }
}
