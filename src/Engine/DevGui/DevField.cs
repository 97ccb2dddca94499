using System.Numerics;

namespace Engine;

internal sealed class DevField : DevText
{
    private const float WIDTH = 200;

    private readonly Image plate;
    private readonly LayoutItem view;
    private readonly TextInput input;
    private string told = "";

    public DevField(SceneObject parent) : base(parent)
    {
        plate = MakePlate(Object);
        // A longer text moves behind it.
        view = new SceneObject("View", Object).Add<LayoutItem>();
        view.Object.Add<ClipRect>();
        Words = MakeWords(new("Words", view.Object));
        Words.Rect.StretchOverParent();
        Object.Active = false;
        input = Object.Add<TextInput>();
        input.Display = Words;
        Object.Active = true;
    }

    public string Text => told = input.Text;

    protected override Label Words { get; }

    public override void Show(string text)
    {
        // What the caller hands back is what it was told, unless it wants another text there.
        if (text != told)
            input.Text = text;
        base.Show(input.Text);
        plate.Color = DevGui.Background;
        view.Preferred = new Vector2(WIDTH, Words.LineHeight);
    }
}
