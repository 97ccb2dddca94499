using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Clicks the highlighted target in the world through the dimmer that covers it.</summary>
public sealed class FteWorldRaycaster : Component
{
    private readonly List<Graphic> hits = [];

    /// <summary>Does what a click on the target's middle does.</summary>
    public void Press()
    {
        if (Object.Rect is { } rect && rect.ToScreen(rect.Area.Center) is { } middle)
            ClickAt(middle, isByPointer: false);
    }

    protected override void OnFrame()
    {
        if (Input.IsReleased(PointerButton.Left))
            ClickAt(Input.PointerPosition, isByPointer: true);
    }

    private void ClickAt(Vector2 point, bool isByPointer)
    {
        // A question has come up over both, such as whether to leave.
        if (WindowsManager.Instance?.GetTopWindowConfig()?.winController is AlertController)
            return;
        Pointer.HitsAt(point, hits);
        // An uncovered button gets its own click.
        if (hits.Count == 0 || (isByPointer && FindButton(hits[0]) != null))
            return;
        ButtonBaseController? clicked = null;
        foreach (var hit in hits)
        {
            if (FindButton(hit) is not { } button || button == clicked)
                continue;
            clicked = button;
            button.onClick.Raise();
        }
    }

    private static ButtonBaseController? FindButton(Graphic hit) =>
        hit.Object.Layer == GameLayers.FTE ? hit.Object.GetInParents<ButtonBaseController>() : null;
}
