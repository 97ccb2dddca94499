namespace Engine;

/// <summary>A helper for property setters that must detect changes.</summary>
internal static class Setting
{
    /// <summary>Stores the value and returns whether it changed.</summary>
    public static bool Change<T>(ref T stored, T value)
    {
        if (EqualityComparer<T>.Default.Equals(stored, value))
            return false;
        stored = value;
        return true;
    }
}
