using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Clicks the highlighted target in the world through the dimmer that covers it.</summary>
public sealed class FteWorldRaycaster : Component
{
    private readonly List<Graphic> hits = [];

    protected override void OnFrame()
    {
        if (!Input.IsReleased(PointerButton.Left))
            return;
        Pointer.HitsAt(Input.PointerPosition, hits);
        // An uncovered button gets its own click.
        if (hits.Count == 0 || FindButton(hits[0]) != null)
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
