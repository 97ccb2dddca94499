using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Gives the graphics that are below it when it starts the edge fade of the nearest <see cref="Rect2DHelper"/>.</summary>
public sealed class Rect2DChildComponent : Component
{
    protected override void OnStart()
    {
        if (GetInParents<Rect2DHelper>() is not { } helper)
            return;
        List<Graphic> graphics = [];
        GetAllInChildren(graphics, inactive: true);
        foreach (var graphic in graphics)
            graphic.SharedMaterial = helper.GetModifiedMaterial(graphic.SharedMaterial);
    }
}
