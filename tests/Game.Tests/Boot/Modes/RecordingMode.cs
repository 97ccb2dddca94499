/*
 * Writes the steps of a game mode to a static list, which outlives the mode objects and so shows
 * the order across several modes. The steps that run as coroutines share Note, the others add
 * their line directly.
 */
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Boot;

/// <summary>Notes each of its steps, and may fail in one.</summary>
public sealed class RecordingMode : GameMode
{
    public static List<string> Steps { get; } = [];

    /// <summary>
    /// Holds "load", "unload", "in" or "out"; null lets them all pass.
    /// </summary>
    public static string? FailsIn { get; set; }

    public override IEnumerator<Wait> OnLoad() => Note("load");

    public override IEnumerator<Wait> OnUnload() => Note("unload");

    public override void OnReady() => Steps.Add($"{Object.Name} ready with {Data}");

    public override IEnumerator<Wait> FadeIn() => Note("in");

    public override IEnumerator<Wait> FadeOut() => Note("out");

    protected override void OnDestroy() => Steps.Add($"{Object.Name} destroyed");

    private IEnumerator<Wait> Note(string step)
    {
        Steps.Add($"{Object.Name} {step}");
        // The step is noted before it fails. As this is an iterator, both happen when it is first
        // advanced, not when OnLoad or a fade is called.
        if (FailsIn == step)
            throw new InvalidOperationException("broken " + step);
        yield return Wait.Frame;
        if (step == "in")
            yield return Wait.For(WindowsManager.FadeInAsync());
    }
}
