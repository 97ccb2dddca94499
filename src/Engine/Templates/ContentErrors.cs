namespace Engine;

/// <summary>Reports content errors: to the log at run time, or to a list during the content test.</summary>
internal static class ContentErrors
{
    private static List<ContentError>? collected;

    /// <summary>True during the content test, which also looks for what does no harm at run time.</summary>
    public static bool AreCollected => collected is not null;

    public static void Report(ContentError error)
    {
        if (collected is null)
            Log.Error(error.ToString());
        else if (!collected.Contains(error))
            collected.Add(error);
    }

    public static List<ContentError> Collect(Action work)
    {
        var found = new List<ContentError>();
        collected = found;
        try
        {
            work();
        }
        finally
        {
            collected = null;
        }
        return found;
    }
}
