using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Copies the size of another rectangle once that is laid out. It is hidden until then.</summary>
[NeedsRect]
public sealed class CopyRectComponent : Component
{
    [Stored] private UIRect? ReferenceRect = null;
    [Stored] private bool CopyHeight = false;
    [Stored] private bool CopyWidth = false;

    /// <param name="onComplete">Called when the size is taken.</param>
    public void CopyRect(Action? onComplete = null)
    {
        var group = Object.GetOrAdd<OpacityGroup>();
        group.Alpha = 0;
        Run(WaitForLayout()).Then(_ =>
        {
            CopyNow();
            group.Alpha = 1;
            onComplete?.Invoke();
        });
    }

    public void CopyRectWithoutWait() => CopyNow();

    public void Copy(UIRect rect, UIRect reference) => rect.SizeDelta =
        new(CopyWidth ? reference.Size.X : rect.Size.X, CopyHeight ? reference.Size.Y : rect.Size.Y);

    protected override void OnStart() => CopyRect();

    private void CopyNow()
    {
        if (ReferenceRect.Live() is { } reference && Object.Rect.Live() is { } own)
            Copy(own, reference);
    }

    private static IEnumerator<Wait> WaitForLayout()
    {
        yield return Wait.EndOfFrame;
    }
}
