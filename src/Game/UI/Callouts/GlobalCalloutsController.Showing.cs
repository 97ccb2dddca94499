using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

// The overloads for showing a callout. If it can't be shown, its callback runs immediately.
public static partial class GlobalCalloutsController
{
    /// <summary>In the middle.</summary>
    public static void ShowCallout(string text, string path = GLOBAL_CALLOUT_PREFAB, Action? onComplete = null) =>
        Show(OpenCallout(path), text, null, callout => callout.RectTransform.Position = Vector2.Zero, onComplete);

    public static void ShowInMiddle(string text, string path = GLOBAL_CALLOUT_PREFAB) =>
        ShowCallout(text, GetPresetPosition(PresetPosition.MIDDLE), path);

    /// <param name="position">In UI units from the middle. The line stays in view.</param>
    public static void ShowCallout(string text, Vector2 position, string path = GLOBAL_CALLOUT_PREFAB, Action? onComplete = null) =>
        Show(OpenCallout(path), text, null, callout => PlaceInView(callout, position), onComplete);

    public static void ShowCallout(string text, Color color, string path = GLOBAL_CALLOUT_PREFAB, Action? onComplete = null) =>
        Show(OpenCallout(path), text, color, callout => callout.RectTransform.Position = Vector2.Zero, onComplete);

    /// <param name="position">In UI units from the middle. The line stays in view.</param>
    public static void ShowCallout(
        string text, Color color, Vector2 position, string path = GLOBAL_CALLOUT_PREFAB, Action? onComplete = null) =>
        Show(OpenCallout(path), text, color, callout => PlaceInView(callout, position), onComplete);

    /// <param name="position">In the world.</param>
    public static void ShowCallout(string text, Vector3 position, string path = GLOBAL_CALLOUT_PREFAB, Action? onComplete = null) =>
        Show(OpenCallout(path), text, null, callout => callout.Transform.WorldPosition = position, onComplete);

    /// <param name="position">In the world.</param>
    public static void ShowCallout(
        string text, Color color, Vector3 position, string path = GLOBAL_CALLOUT_PREFAB, Action? onComplete = null) =>
        Show(OpenCallout(path), text, color, callout => callout.Transform.WorldPosition = position, onComplete);

    /// <param name="closePrevious">Also closes a previous callout that allows multiple.</param>
    /// <param name="allowMultiple">It stays when the next callout appears.</param>
    public static void ShowCallout(
        string text, bool closePrevious, bool allowMultiple, string path = GLOBAL_CALLOUT_PREFAB, Action? onComplete = null)
    {
        var callout = OpenCallout(path, closePrevious);
        if (callout != null)
            callout._AllowMultiple = allowMultiple;
        Show(callout, text, null, static callout => callout.RectTransform.Position = Vector2.Zero, onComplete);
    }

    /// <summary>Shows one that the caller has opened and set up.</summary>
    public static void ShowCallout(BaseCalloutController? callout, Action? onComplete = null)
    {
        if (callout.Live() == null)
        {
            onComplete?.Invoke();
            return;
        }
        if (CurrentCallout is { } previous && previous != callout && !previous._AllowMultiple && !callout!._AllowMultiple)
            previous.CompleteCallout();
        CurrentCallout = callout;
        callout!.PlayAndClose(onComplete);
    }

    private static void Show(
        BaseCalloutController? callout, string text, Color? color, Action<BaseCalloutController> place, Action? onComplete)
    {
        if (callout == null)
        {
            onComplete?.Invoke();
            return;
        }
        callout.Text = text;
        if (color is { } given)
            callout.TextColor = given;
        place(callout);
        callout.PlayAndClose(onComplete);
    }
}
