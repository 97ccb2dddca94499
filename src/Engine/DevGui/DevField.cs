/*
 * Keeps an editable text between frames and lets the caller overwrite it: Show takes the caller's
 * text, then Text returns what the input holds.
 */
using System.Numerics;

namespace Engine;

internal sealed class DevField : DevText
{
    private const float WIDTH = 200;

    private readonly Image plate;
    private readonly LayoutItem view;
    private readonly TextInput input;
    /// <summary>
    /// What the caller got last. If it passes "a" back after the player has typed "ab", the input
    /// keeps "ab".
    /// </summary>
    private string lastReturned = "";

    public DevField(SceneObject parent) : base(parent)
    {
        plate = MakePlate(Object);
        // Clips text that is too long.
        view = new SceneObject("View", Object).Add<LayoutItem>();
        view.Object.Add<ClipRect>();
        Label = new SceneObject("Text", view.Object).Add<Label>();
        Label.Rect.StretchOverParent();
        // Keeps the object inactive until Display is set, so that the input doesn't start without
        // its label.
        Object.Active = false;
        input = Object.Add<TextInput>();
        input.Display = Label;
        Object.Active = true;
    }

    public string Text => lastReturned = input.Text;

    protected override Label Label { get; }

    public override void Show(string text)
    {
        // The caller normally passes back the last result; any other text replaces the field's.
        if (text != lastReturned)
            input.Text = text;
        base.Show(input.Text);
        plate.Color = DevGui.Background;
        view.Preferred = new Vector2(WIDTH, Label.LineHeight);
    }
}
