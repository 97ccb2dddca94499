namespace Engine;

/// <summary>A part with words.</summary>
internal abstract class DevText : DevPart
{
    // Left to itself a plate would take all the room that it can get.
    protected DevText(SceneObject parent) : base(parent) => Item.Flexible = System.Numerics.Vector2.Zero;

    protected abstract Label Label { get; }

    protected virtual Align Align => DevGui.Align;

    public virtual void Show(string text)
    {
        var words = Label;
        (words.Color, words.FontSize) = (DevGui.Color, DevGui.FontSize);
        if (words.Align != Align)
            words.Align = Align;
        words.Text = text;
    }

    protected static Label MakeLabel(SceneObject owner)
    {
        var words = owner.Add<Label>();
        return words;
    }

    /// <summary>A plate as large as the words on it, with some room round them.</summary>
    protected static Image MakePlate(SceneObject owner)
    {
        var line = owner.Add<Column>();
        line.ControlWidth = line.ControlHeight = line.ExpandWidth = line.ExpandHeight = true;
        line.Padding = new(8, 4, 8, 4);
        return owner.Add<Image>();
    }
}
