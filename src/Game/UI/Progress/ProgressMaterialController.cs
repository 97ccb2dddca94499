/*
 * Remembers the last progress and writes it to the image's fill amount, both when it is set and
 * whenever the component is enabled.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows progress by clipping its image.</summary>
public sealed class ProgressMaterialController : Component, IProgressWidget
{
    /// <summary>
    /// Until the first Set, enabling shows a full image.
    /// </summary>
    private float _slideValue = 1;

    public void Set(float progress)
    {
        _slideValue = progress;
        Show();
    }

    protected override void OnEnable() => Show();

    private void Show()
    {
        if (Get<Image>() is { } image)
            image.Amount = _slideValue;
    }
}
