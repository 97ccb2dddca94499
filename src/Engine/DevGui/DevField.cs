using System.Numerics;

namespace Engine;

internal sealed class DevField : DevText
{
    private const float WIDTH = 200;

    private readonly Image plate;
    private readonly LayoutItem view;
    private readonly TextInput input;
    private string lastReturned = "";

    public DevField(SceneObject parent) : base(parent)
    {
        plate = MakePlate(Object);
        // A longer text moves behind it.
        view = new SceneObject("View", Object).Add<LayoutItem>();
        view.Object.Add<ClipRect>();
        Label = MakeLabel(new("Words", view.Object));
        Label.Rect.StretchOverParent();
        Object.Active = false;
        input = Object.Add<TextInput>();
        input.Display = Label;
        Object.Active = true;
    }

    public string Text => lastReturned = input.Text;

    protected override Label Label { get; }

    public override void Show(string text)
    {
        // What the caller hands back is what it was told, unless it wants another text there.
        if (text != lastReturned)
            input.Text = text;
        base.Show(input.Text);
        plate.Color = DevGui.Background;
        view.Preferred = new Vector2(WIDTH, Label.LineHeight);
    }
}
