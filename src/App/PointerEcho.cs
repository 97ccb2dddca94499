using Engine;

namespace Brask.Sarvik.App;

/// <summary>
/// Prints mouse presses and releases to the standard output, for window tests. It quits the game when the standard input
/// closes, so an aborted test leaves no process behind.
/// </summary>
public sealed class PointerEcho : Component
{
    /// <summary>Gets each line of the standard input, on the main thread.</summary>
    public Action<string>? OnLine { get; set; }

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

    private void EndWithInput()
    {
        while (Console.In.ReadLine() is { } line)
            Engine.App.Post(() => OnLine?.Invoke(line));
        Engine.App.Post(Engine.App.Quit);
    }
}
