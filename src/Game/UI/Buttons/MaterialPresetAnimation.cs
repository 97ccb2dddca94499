using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Gives a button's text the outline and shadow that belong to the button's state.</summary>
public sealed class MaterialPresetAnimation : Component
{
    private const int IDLE_STYLE = 0;
    private const int DISABLED_STYLE = 1;

    [Stored] private Label? label;
    [Stored] private TextMaterial[] materialPresets = [];

    // The preset index for each style.
    [Stored] private int[] materialIndex = [];

    public static int StateToStyle(ButtonState state) => state == ButtonState.DISABLED ? DISABLED_STYLE : IDLE_STYLE;

    /// <summary>Leaves the text as it is when there is nothing for that style.</summary>
    public void SetTextMaterial(int style)
    {
        if (label.Live() is { } text && style < materialIndex.Length && materialIndex[style] < materialPresets.Length)
            text.TextMaterial = materialPresets[materialIndex[style]];
    }

    protected override void OnCreate() => label ??= Get<Label>();
}
