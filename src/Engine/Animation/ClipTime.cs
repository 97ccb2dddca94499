namespace Engine;

/// <summary>Helpers for normalized time, which counts plays of a clip and keeps growing after its end.</summary>
internal static class ClipTime
{
    /// <summary>Converts a normalized time to a position within the clip, in seconds.</summary>
    public static float ToSeconds(Clip clip, double runs) => (float)(Normalize(clip.Wrap, runs) * clip.Length);

    /// <summary>Collects the events between two times, in playback order.</summary>
    /// <param name="isFirst">Includes events exactly at the start time, which otherwise belong to the previous step.</param>
    public static void Collect(Clip clip, double from, double to, bool isFirst, List<ClipEvent> into)
    {
        if (clip.Events.Count == 0 || clip.Length <= 0)
            return;
        bool forward = to >= from;
        var (run, last) = ((int)Math.Floor(from), (int)Math.Floor(to));
        if (clip.Wrap == ClipWrap.Once)
            run = last = 0;
        for (; forward ? run <= last : run >= last; run += forward ? 1 : -1)
        {
            bool returns = IsReversed(clip.Wrap, run);
            for (int i = 0; i < clip.Events.Count; i++)
            {
                var clipEvent = clip.Events[forward != returns ? i : clip.Events.Count - 1 - i];
                double part = clipEvent.At / (double)clip.Length;
                double at = run + (returns ? 1 - part : part);
                if ((forward ? at > from && at <= to : at < from && at >= to) || (isFirst && at == from))
                    into.Add(clipEvent);
            }
        }
    }

    private static double Normalize(ClipWrap wrap, double runs)
    {
        if (wrap == ClipWrap.Once)
            return Math.Clamp(runs, 0, 1);
        double whole = Math.Floor(runs);
        return IsReversed(wrap, (int)whole) ? whole + 1 - runs : runs - whole;
    }

    private static bool IsReversed(ClipWrap wrap, int run) => wrap == ClipWrap.PingPong && (run & 1) != 0;
}
