namespace Engine;

/// <summary>A widget with text.</summary>
internal abstract class DevText : DevPart
{
    // Without this, the background would expand to fill the free space.
    protected DevText(SceneObject parent) : base(parent) => Item.Flexible = System.Numerics.Vector2.Zero;

    protected abstract Label Label { get; }

    protected virtual Align Align => DevGui.Align;

    public virtual void Show(string text)
    {
        var words = Label;
        (words.Color, words.FontSize) = (DevGui.Color, DevGui.FontSize);
        if (words.Align != Align)
            words.Align = Align;
        if (words.Markup != DevGui.Markup)
            words.Markup = DevGui.Markup;
        words.Text = text;
    }

    protected static Label MakeLabel(SceneObject owner)
    {
        var words = owner.Add<Label>();
        return words;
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
