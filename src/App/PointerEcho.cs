using Engine;

namespace Brask.Sarvik.App;

/// <summary>Says on the standard output what it has seen of the mouse's button, so that a test lets go only then.</summary>
public sealed class PointerEcho : Component
{
    protected override void OnStart() => Console.WriteLine("ready");

    protected override void OnFrame()
    {
        if (Input.IsPressed(PointerButton.Left))
            Console.WriteLine("down");
        if (Input.IsReleased(PointerButton.Left))
            Console.WriteLine("up");
    }
}
