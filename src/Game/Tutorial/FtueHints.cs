using Brask.Gameplay.Combat;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.Managers;

/// <summary>The tutorial's hints: lines about the screen in front, one at a time, which go with it.</summary>
internal sealed class FtueHints
{
    private BaseCalloutController? hint;
    private string textId = "";
    private WindowController? screen;

    /// <summary>A battle's hint that waits behind the pause, or whatever else covers the battle.</summary>
    private string? coveredId;

    public static WindowController? ScreenInFront => WindowsManager.Instance?.GetTopWindowConfig()?.winController;

    private bool IsForBattle => screen is CombatHudController;

    public void Show(string id)
    {
        Close();
        coveredId = null;
        if (GlobalCalloutsController.OpenCallout(CoreConst.FTE_CALLOUT_TEMPLATE) is not { } callout)
            return;
        (hint, textId, screen) = (callout, id, ScreenInFront);
        callout.Text = Texts.Localize(id);
        FtueHintPlace.Find(callout, screen);
        GlobalCalloutsController.ShowCallout(callout, () => hint = null);
    }

    public void Close() => hint.Live()?.CompleteCallout();

    /// <summary>Call it each frame. A hint goes with its screen or page, and at the next press if it covers what could be pressed.</summary>
    /// <param name="isFollowed">In a battle, what somebody says now takes the place of the hint before it.</param>
    public void Update(bool isFollowed)
    {
        bool isOutdated = IsForBattle && (isFollowed || CombatGameManager.Instance is not { HasMatchEnded: false });
        bool isLeft = ScreenInFront != screen;
        if (isOutdated)
            coveredId = null;
        else if (!isLeft && coveredId is { } covered)
            Show(covered);
        if (hint.Live() is not { } shown)
            return;
        if (isLeft && IsForBattle && !isOutdated)
            coveredId = textId;
        if (isLeft || isOutdated || (!IsForBattle && Input.IsPressed(PointerButton.Left) && IsInTheWay(shown)))
            shown.CompleteCallout();
    }

    private bool IsInTheWay(BaseCalloutController shown)
    {
        List<Graphic> hits = [];
        Pointer.HitsAt(Input.PointerPosition, hits);
        bool isOverTab = hits.Exists(static hit => hit.Object.GetInParents<ButtonBaseToggleGroup>() is not null);
        return isOverTab || FtueHintPlace.CoversControls(shown, screen);
    }
}
