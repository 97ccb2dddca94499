using System.Numerics;

namespace Engine;

/// <summary>A widget with text.</summary>
internal abstract class DevText : DevPart
{
    // Without this, the background would expand to fill the free space.
    protected DevText(SceneObject parent) : base(parent) => Item.Flexible = Vector2.Zero;

    protected abstract Label Label { get; }

    protected virtual Align Align => DevGui.Align;

    public virtual void Show(string text)
    {
        var label = Label;
        (label.Color, label.FontSize) = (DevGui.Color, DevGui.FontSize);
        if (label.Align != Align)
            label.Align = Align;
        if (label.Markup != DevGui.Markup)
            label.Markup = DevGui.Markup;
        label.Text = text;
    }

    /// <summary>Creates a background that fits the text with some padding.</summary>
    protected static Image MakePlate(SceneObject owner)
    {
        var line = owner.Add<Column>();
        line.ControlWidth = line.ControlHeight = line.ExpandWidth = line.ExpandHeight = true;
        line.Padding = new(8, 4, 8, 4);
        return owner.Add<Image>();
    }
}
