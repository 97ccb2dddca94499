using Engine;

namespace Brask.Sarvik.App;

/// <summary>
/// Says on the standard output what it has seen of the mouse's button, so that a test lets go only then. The game ends
/// with its standard input: a test that is broken off leaves none behind.
/// </summary>
public sealed class PointerEcho : Component
{
    protected override void OnStart()
    {
        Console.WriteLine("ready");
        Task.Run(EndWithInput);
    }

    protected override void OnFrame()
    {
        if (Input.IsPressed(PointerButton.Left))
            Console.WriteLine("down");
        if (Input.IsReleased(PointerButton.Left))
            Console.WriteLine("up");
    }

    private static void EndWithInput()
    {
        while (Console.In.Read() >= 0)
        {
        }
        Engine.App.Post(Engine.App.Quit);
    }
}
