/*
 * Shows text on a plate and passes on the pointer state that DevPress collects between frames.
 */
namespace Engine;

internal sealed class DevButton : DevText
{
    private readonly Image plate;
    private readonly DevPress press;

    public DevButton(SceneObject parent) : base(parent)
    {
        plate = MakePlate(Object);
        press = Object.Add<DevPress>();
        // A child object, so that the plate's column layout can pad the text and size the button
        // to it.
        Label = new SceneObject("Text", Object).Add<Label>();
    }

    public bool IsHeld => press.IsHeld;

    protected override Label Label { get; }

    protected override Align Align => Align.Center;

    public bool TakeClick() => press.TakeClick();

    public override void Show(string text)
    {
        base.Show(text);
        plate.Color = DevGui.Background;
        plate.Shine = press.IsHeld ? 0.3f : 0;
    }
}
