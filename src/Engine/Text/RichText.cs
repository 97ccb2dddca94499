namespace Engine;

/// <summary>Helps to build marked-up texts.</summary>
public static class RichText
{
    /// <summary>Protects words of players inside a marked-up text: no tag in them works.</summary>
    public static string Quote(string words) => words.Replace("<", "<\u200B", StringComparison.Ordinal);
}
