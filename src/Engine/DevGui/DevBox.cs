/*
 * Draws a plain rectangle with an Image on the widget's own object.
 */
namespace Engine;

internal sealed class DevBox : DevPart
{
    private readonly Image plate;

    public DevBox(SceneObject parent) : base(parent) => plate = Object.Add<Image>();

    public Color Color
    {
        set => plate.Color = value;
    }
}
