namespace Engine;

/// <summary>A file that can't be used at all.</summary>
internal sealed class ContentException(ContentError error) : Exception(error.ToString())
{
    public ContentError Error { get; } = error;
}
