using Engine;

namespace Brask.Pellam;

/// <summary>Waits that end by calling back. The caller starts them on a component.</summary>
public static class StepFunctions
{
    /// <summary>The frame in which the wait starts counts toward it.</summary>
    public static IEnumerator<Wait> WaitForSeconds(float seconds, Action cb)
    {
        float t = 0;
        while (t < seconds)
        {
            t += Clock.Delta;
            yield return Wait.Frame;
        }
        cb();
    }

    public static IEnumerator<Wait> WaitForFrames(int frames, Action cb)
    {
        for (; frames > 0; frames--)
            yield return Wait.Frame;
        cb();
    }
}
