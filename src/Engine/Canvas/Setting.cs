namespace Engine;

/// <summary>Settings whose change costs something.</summary>
internal static class Setting
{
    /// <summary>Stores the value; false if it was there already.</summary>
    public static bool Change<T>(ref T stored, T value)
    {
        if (EqualityComparer<T>.Default.Equals(stored, value))
            return false;
        stored = value;
        return true;
    }
}
