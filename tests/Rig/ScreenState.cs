using System.Numerics;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests;

/// <summary>What a player would see in the running game.</summary>
public static class ScreenState
{
    /// <summary>From the oldest to the newest, loading views included.</summary>
    public static IReadOnlyList<UILayersController.Config> Windows => Scenes.All<WindowsManager>().FirstOrDefault()?.OrderedConfigs ?? [];

    public static bool IsLoading => Windows.Any(window => window.winController is LoadingViewController);

    /// <summary>The active labels that have a text, in drawing order.</summary>
    public static IEnumerable<Label> Labels => Scenes.All<Label>().Where(label => label.Enabled && label.Text.Length > 0);

    /// <summary>The names of the open windows without their paths, the front one last.</summary>
    public static string DescribeStack() =>
        string.Join(" > ", Windows.Where(window => window.winController != null).Select(window => window.LayerObject.Name.Split('/')[^1]));

    public static string Describe() =>
        $"Open windows: {List(Windows.Select(window => $"{window.LayerObject.Name} ({window.Layer})"))}\n"
        + $"Visible texts: {List(Labels.Select(label => $"{label.Object.Name}=\"{label.Text}\""))}";

    /// <summary>The middle of a UI object, in window pixels.</summary>
    public static Vector2 CenterOf(SceneObject target) =>
        target.Rect!.ToScreen(target.Rect.Area.Center) ?? throw new InvalidOperationException($"{target.Path} is in no canvas.");

    /// <summary>Whether a player can press the control. Those outside all windows, such as a scene's own, don't count.</summary>
    public static bool CanReach(Control control) =>
        Scenes.All<Canvas>().Exists(canvas => canvas.Camera != null && control.Object.IsWithin(canvas.Object)) && FindObstacle(control) == null;

    /// <summary>Why a click on the control's middle would not reach it; null if it would.</summary>
    public static string? FindObstacle(Control control)
    {
        if (!control.CanInteract)
            return "is disabled";
        if (control.Rect.ToScreen(control.Rect.Area.Center) is not { } middle)
            return "is in no canvas";
        if (Pointer.FindClickPoint(control) is { } point)
            return Pointer.TakesPress(point) ? null : "has only just come beneath the pointer";
        List<Graphic> hits = [];
        Pointer.HitsAt(middle, hits);
        return hits is [var cover, ..] ? $"is covered by {cover.Object.Path}" : "is out of view";
    }

    /// <summary>Texts that no player should see: raw ids, raw tags, and authored texts too long for their label.</summary>
    public static IEnumerable<string> FindBrokenTexts()
    {
        foreach (var label in Labels)
        {
            string? problem = label.ShownText.Contains("ID_") ? "shows a text id"
                : label.ShownText.Contains("<sprite=") || label.ShownText.Contains("<color=") ? "shows a tag and needs Markup=\"true\""
                : label is { TextKey: not null, IsCut: true } ? "is too small for its text"
                : null;
            if (problem != null)
                yield return $"{label.Object.Path} {problem}: {label.Text}";
        }
    }

    private static string List(IEnumerable<string> items) => string.Join(", ", items.DefaultIfEmpty("none"));
}
