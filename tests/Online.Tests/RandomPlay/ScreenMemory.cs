using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.RandomPlay;

/// <summary>Tells whether a press has changed anything that a player sees. What moves by itself doesn't count.</summary>
internal sealed class ScreenMemory
{
    private readonly Dictionary<object, string> before;
    private readonly HashSet<object> restless = [];

    /// <summary>The same message may come again while the last one goes.</summary>
    private readonly BaseCalloutController? message;

    /// <param name="waitFrames">Waits for a second, to learn what moves by itself.</param>
    public ScreenMemory(Action<int> waitFrames)
    {
        // The last press may still be under way. Its message would look the same if it went and came again.
        waitFrames(5);
        for (int i = 0; i < 30 && GlobalCalloutsController.CurrentCallout != null; i++)
            waitFrames(5);
        before = Look();
        for (int i = 0; i < 3; i++)
        {
            waitFrames(10);
            foreach (var (part, state) in Look())
                if (before.GetValueOrDefault(part) != state)
                    restless.Add(part);
        }
        foreach (var (part, state) in Look())
            before[part] = state;
        message = GlobalCalloutsController.CurrentCallout;
    }

    public bool HasChanged()
    {
        var now = Look();
        return GlobalCalloutsController.CurrentCallout is { } shown && shown != message || before.Keys.Union(now.Keys).Any(part => !restless.Contains(part) && before.GetValueOrDefault(part) != now.GetValueOrDefault(part));
    }

    private static Dictionary<object, string> Look()
    {
        Dictionary<object, string> seen = [];
        foreach (var window in ScreenState.Windows)
            seen[window.LayerObject] = "";
        foreach (var graphic in Scenes.All<Graphic>())
            seen[graphic] = graphic switch
            {
                Label label => label.Text,
                Image image => $"{image.Sprite?.GetHashCode()} {image.Amount:F2}",
                RawImage image => $"{image.Texture?.GetHashCode()}",
                _ => "",
            };
        foreach (var group in Scenes.All<OpacityGroup>())
            seen[group] = $"{group.Alpha:F1}";
        foreach (var button in Scenes.All<Button>())
            seen[button] = $"{button.CanInteract} {button.Selected}";
        foreach (var area in Scenes.All<ScrollArea>())
            seen[area] = $"{area.Normalized.X:F2} {area.Normalized.Y:F2}";
        return seen;
    }
}
