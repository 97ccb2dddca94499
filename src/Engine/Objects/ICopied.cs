namespace Engine;

/// <summary>A value that knows how to copy itself with a tree.</summary>
internal interface ICopied
{
    /// <summary>The copy; <paramref name="initial"/> is what the new owner already holds in the field.</summary>
    object CopyWith(Copier copier, object? initial);
}
