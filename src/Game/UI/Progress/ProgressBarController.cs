using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A bar of one image, which grows to the side.</summary>
public sealed class ProgressBarController : ProgressBase
{
    public Image? BarImage;

    public ProgressBarController() => AnimationTime = 1;

    public string Text
    {
        set => SetText(value);
    }

    /// <param name="text">Empty: the label stays as it is.</param>
    public void Set(float progress, string text)
    {
        SetValue(progress);
        if (text.Length > 0)
            SetText(text);
    }

    protected override void SetValue(float value)
    {
        base.SetValue(value);
        if (BarImage.Live() is { } bar)
            bar.Rect.LocalScale = bar.Rect.LocalScale with { X = value };
    }

    protected override void OnStart() => audioBankAvailable = audioBankId.Length > 0;
}
